import { shallowRef } from 'vue'
import { noConnection } from '../server'

type Drawings = typeof import('./empty/drawings').drawings

const drawings = shallowRef<Drawings>()
const load = () => import('./empty/drawings')

/** The first page doesn't wait for the drawings. They come right after it: later the connection may be lost. */
export const loadDrawings = () => load().then(loaded => (drawings.value = loaded.drawings), console.warn)

/** Why a page has nothing to show: the word for it, then drawing and caption. */
const states: Record<string, [drawing: keyof Drawings, caption: string]> = {
  labeldatanone: ['road', '暂无数据'],
  datanone: ['road', '这里还没有内容'],
  meslistdatanone: ['road', '没有更多内容了'],
  listended: ['road', '没有更多了'],
  brandstorydatanone: ['road', '暂无品牌故事'],
  brandListDataNone: ['road', '暂无相关车型'],
  approvemycardatanone: ['road', '还没有认证的机器人'],
  checkindatanone: ['road', '还没有人签到'],
  addressListdatanone: ['road', '还没有收货地址'],

  orderdatanone: ['order', '暂无订单'],
  energydatanone: ['order', '暂无兑换订单'],
  usedListOrdernonedata: ['order', '暂无订单'],
  inspectionordernone: ['order', '数据为空'],
  relatedordernone: ['order', '暂无相关订单'],
  illegallistnone: ['order', '没有违章记录'],
  historyrecordnone: ['order', '暂无历史记录'],
  giftrecorddatanone: ['order', '暂无礼物记录'],
  energyrecorddatanone: ['order', '暂无能量记录'],
  patrolrecordnone: ['order', '暂无巡查记录，快去巡查吧'],
  myCityListnonedata: ['order', '暂无记录'],

  meslistnonedata: ['comment', '还没有评论，来说两句吧'],
  commentListnonedata: ['comment', '还没有评论，来说两句吧'],
  postdatanone: ['comment', '还没有回复，来抢个沙发吧'],
  landlorddatanone: ['comment', '还没有人回复，晚点再来看看'],
  circledatanone: ['comment', '还没有新的圈友说哦，快来参与吧！'],
  momentdatanone: ['comment', '还没有新的动态哦，快来参与吧！'],
  mesanswerdatanone: ['comment', '还没有回答'],

  searchnone: ['search', '没有找到相关内容，换个词试试'],
  searchUsedListnonedata: ['search', '没有符合条件的机器人'],

  mesnetworktimeerror: ['offline', noConnection],
  networktimeerror: ['offline', noConnection],
  networkdataerror: ['offline', '获取数据失败，请稍后再试'],
}

/** A refusal says what the server said. A word that isn't known is such a message itself. */
export function emptyStateOf(word: string, tip = '') {
  const [drawing, caption] = states[word] ?? ['cone', tip || (word === 'common' ? '获取数据失败' : word)]
  return {
    picture: drawings.value && `url("data:image/svg+xml,${encodeURIComponent(drawings.value[drawing])}")`,
    caption,
  }
}
