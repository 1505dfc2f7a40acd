import { read } from '@/frame/server'

/** A vehicle, shop, ride, campaign or other content that an item points to. */
export interface LinkCard {
  id: read.Id
  content: string
  type: string
  link: string
  image: string
  /** With one decimal */
  score: string
  minPrice: string
  maxPrice: string
}

/** From a link record as servers give it, or from a card that was read before. */
export function readLinkCard(raw: unknown): LinkCard {
  const from = read.record(raw)
  const text = (name: string) => read.text(from[name])
  const [picture] = read.list(from.images, read.record)
  return {
    id: read.asSent(from.id),
    content: text('content'),
    type: read.text(from.relationType ?? from.type),
    link: text('link'),
    image: read.text(picture?.imgUrl) || text('img') || text('image'),
    score: text('score'),
    minPrice: text('minPrice'),
    maxPrice: text('maxPrice'),
  }
}

const hiddenShop = '4'

/** The links that readers see: shops marked as hidden aren't among them. */
export const shownLinks = (links: object[]) =>
  links
    .filter(
      link =>
        !(
          'relationType' in link &&
          link.relationType === 'shop_detail' &&
          'label' in link &&
          String(link.label) === hiddenShop
        ),
    )
    .map(readLinkCard)

const names: Record<string, string | undefined> = {
  car_detail: '车型',
  brand_detail: '品牌',
  shop_detail: '店铺',
  riding_detail: '骑行记录',
  activity: '活动',
  essay_detail: '文章',
  moment_detail: '动态',
  topic_detail: '话题',
  short_topic: '短话题',
  thread_detail: '帖子',
  hoop_detail: '圈子',
  routeshare: '游记',
  travel_detail: '游记',
  video_detail: '视频',
  news_detail: '资讯',
  info_detail: '资讯',
  person_detail: '骑士',
  used_car: '二手车',
  second_hand_detail: '二手车',
  red_packet: '红包',
}

export const linkTypeName = (type: string) => names[type] ?? '链接'
