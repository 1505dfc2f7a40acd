/*
 * Builds the line about the author and keeps its follow button in step with follows made here or
 * in the host's own button. Both ways end in `take`, which is set when the button is built; until
 * then the host's messages change nothing. A tap first asks the host, and the button changes after
 * the answer.
 */
import { element } from '@/content/article/element'
import { markByName, markOnAvatar } from '@/content/certification-marks'
import { number, record } from '@/frame/server/read'
import { isCycling, type Article } from '../article'
import { onHostEvent } from '../host-events'
import { packagePicture, zorbelImg } from '../picture'
import { changeFollow, followButton, goHomePage, readerId } from './follow'
import { recommendUsers } from './recommended-users'

/** Takes a new follow state, once the author's button is there. */
let take: ((followType: number) => void) | undefined

/** The host has a follow button of its own, and tells of taps on it. */
export const listenToHostFollows = () =>
  onHostEvent('articleHtmlAttentionCallback', told => {
    // 0 is a real state, so a missing one has to become NaN to be told apart. A text that isn't
    // JSON throws here, and onHostEvent reports it.
    const followType = number(record(JSON.parse(told)).followType, NaN)
    if (!isNaN(followType)) take?.(followType)
  })

function authorFollowButton(article: Article) {
  const { button, show } = followButton('关注')
  let { followType } = article
  show(followType)

  // There is one `take` for the page, so the button built last receives the host's messages.
  // Riders are recommended on a change to 0 or 1, not for the state that came with the record.
  take = changed => {
    followType = changed
    show(followType)
    if (!isCycling && followType !== 2) recommendUsers(article)
  }

  button.onclick = async () => {
    const changed = await changeFollow(article.author.userId, followType)
    // Undefined means that the login was opened instead, so the state stays as it was.
    if (changed !== undefined) take?.(changed)
  }
  return button
}

/** Who wrote it and when, and how many have read it. */
export function authorLine(article: Article) {
  const { author, views, time, cityName } = article
  // NaN equals nothing, so a reader without a login is not taken for the author. A bare Number('')
  // would be 0 and match an author whose id is empty.
  const isReader = Number(author.id) === Number(readerId() || NaN)

  const avatar = element(
    'button',
    'avatar',
    zorbelImg('face', author.avatar, 'morentouxiang@3x'),
    packagePicture('frame', author.activationRank ? `avatar${author.activationRank}` : undefined),
    packagePicture('article-user-certify', isCycling ? undefined : markOnAvatar(author.certification), '已实名'),
  )
  // Levels above 9 share the ninth picture: 12 gives circle_icon9, while 0 gives no circle
  // picture.
  const name = element(
    'button',
    author.activationRank ? 'name active' : 'name',
    element('span', 'ellipsis', author.name),
    packagePicture('certify-icon', markByName(author.certification)),
    packagePicture(
      'circle-certify-icon',
      author.activationLevel > 0 ? `circle_icon${Math.min(author.activationLevel, 9)}` : undefined,
    ),
  )
  const info = element(
    'p',
    'info',
    packagePicture('original', article.isOriginal ? 'original' : undefined, '原创'),
    element('span', 'ellipsis', [views + '浏览', time, cityName].filter(Boolean).join(' · ')),
  )

  avatar.setAttribute('aria-label', author.name)
  avatar.onclick = name.onclick = () => goHomePage(author.userId)
  return element(
    'div',
    'author',
    avatar,
    element('div', 'words', name, info),
    isReader ? '' : authorFollowButton(article),
  )
}
