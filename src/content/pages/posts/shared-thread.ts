/*
 * Makes a thread's share card, with substitutes for a missing title, text or picture.
 */
import type { ShareData } from '@/frame/host'
import { wordsOf } from '../../forum-markup'
import type { Thread } from '../../thread'

/**
 * Used when nothing is left of the content once bracketed codes are cut out, as with "[a][b]".
 */
const slogan = 'Velorn——国内最大的机器人社区，机器人爱好者的家！'

/** What readers share of a thread. */
export const sharedThread = ({ subject, topicTitle, forumname, content, imgThumbs }: Thread): ShareData => ({
  title: wordsOf(subject) || topicTitle || forumname,
  desc:
    wordsOf(content)
      .replace(/\[[^[\]\n]*\]/g, '')
      .trim() || slogan,
  image: imgThumbs[0]?.imgUrl ?? '',
})
