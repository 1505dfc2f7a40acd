/*
 * Builds the title, description and picture that go out when a content item is shared. Articles
 * have a path of their own, and all other types go through one chain of fallbacks. In both, an
 * empty value gives way to the next candidate, so the order of candidates decides what readers
 * see.
 */
import type { ShareData } from '@/frame/host'
import { getUserInfo } from '@/frame/session'
import { isGoods, isPicture, isVideo, showsPicturesInGrid, type ContentBlock } from './content-block'
import type { ContentItem } from './content-item'
import { readLinkCard } from './link-card'

const community = 'Velorn——国内最大的机器人社区，要不要围观一下！'

const picturesOf = (blocks: ContentBlock[]) => blocks.flatMap(({ imageInfo }) => imageInfo.map(({ imgUrl }) => imgUrl))

/** An article tells of itself; what it leaves out comes from its blocks. */
function sharedArticle({ title, info, imgOriginal, content }: ContentItem): ShareData {
  const text = content.find(({ type }) => type === '1')?.content
  const [picture = ''] = picturesOf(content.filter(isPicture))
  return { title: title || '最新最火的机器人内容', desc: info || text || community, image: imgOriginal || picture }
}

/** What a share says of an item without words. */
const invitations: Record<string, (item: ContentItem) => string> = {
  '': ({ viewcnt }) => `已经有${viewcnt}人阅读了这个问题，一起关注一下！`,
  opinion_detail: ({ viewcnt }) => `已经有${viewcnt}人阅读了这个观点，一起关注一下！`,
  moment_detail: () => '这是我在Velorn里发现的，只分享给你哦！',
}

function ownText({ type, content }: ContentItem) {
  // Where pictures stand in a grid, the first block that is not a picture counts, so a moment of
  // picture and text gives the text. Elsewhere the very first block counts.
  const [first] = showsPicturesInGrid(type) ? content.filter(block => !isPicture(block)) : content
  // The content of goods is a JSON record, not words to show, so it is passed over and
  // `sharedItem` goes on to an invitation or the community line.
  return first && !isGoods(first) ? first.content : ''
}

/** What readers share of a content item. */
export function sharedItem(item: ContentItem): ShareData {
  if (item.type === 'essay_detail') return sharedArticle(item)
  const { type, title, auther, content, cover, link, pgcContent } = item
  // Tried after everything else: an item with a type offers its `pgcContent` pictures, one without
  // offers those of the cards it links to.
  const lastResort = type ? pgcContent.map(({ img }) => img) : link.map(record => readLinkCard(record).image)
  return {
    title: type === 'moment_detail' ? `${getUserInfo().nickname || auther}在圈子发现了新秘密` : title,
    desc: ownText(item) || (invitations[type]?.(item) ?? community),
    image:
      [
        ...picturesOf(content.filter(isVideo)).slice(0, 1),
        cover,
        ...picturesOf(content.filter(isPicture)),
        ...lastResort,
      ].find(Boolean) ?? '',
  }
}
