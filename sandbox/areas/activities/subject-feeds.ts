/*
 * Generates the news essays of the campaign subjects and answers requests for essays by id, riders
 * by uid and the moments under a topic. The essays are built once at load, so their datelines
 * count back from that moment, and both shared calls read the same array.
 */
import type { Area } from '../../call.ts'
import { asAuthor, riderAt, riderOf } from '../../data/riders.ts'
import { listed, momentDetail, opened, pictures } from '../circles/moments.ts'
import { momentsUnder } from '../circles/short-topics.ts'
import { followTypeOf } from '../frame/accounts.ts'

const places = ['折多山', '新都桥', '塔公草原', '丹巴', '四姑娘山', '巴朗山', '康定', '泸定', '雅安']
const headlines = [
  '路书：补给点、加油站和最好的机位都在这里',
  '的清晨，两百位骑士同时点火',
  '这一段怎么骑？领队给新手的五条建议',
  '现场图集：云开的那十分钟',
  '归来，说说装备里哪些真的用上了',
]

/** The news of the subjects. Essay 29003 has been deleted. */
export const newsIds = Array.from({ length: 45 }, (_, index) => 29001 + index)

const essays = newsIds
  .map((id, index) => {
    // Nine places and five headlines have no common factor, so the 45 essays get 45 different
    // subjects.
    const subject = places[index % places.length] + headlines[index % headlines.length]
    return {
      id,
      ...asAuthor(riderAt(index)),
      type: 'essay_detail',
      subject,
      title: subject,
      content: '出发前一晚还在下雨，天亮时路面已经干了。海拔每升高一千米，就停下来加一件衣服，也让发动机歇一歇。',
      img: pictures(`news-${id}`),
      imgs: pictures(`news-${id}`),
      imageCount: 1 + (index % 3) * 6,
      ...(index % 4 === 1 && { videoFlag: 1, duration: 95 + index * 7 }),
      viewcnt: 860 + ((index * 7919) % 42_000),
      praisecnt: 12 + ((index * 37) % 400),
      dateline: Math.floor(Date.now() / 1000) - 9000 * (index + 1),
    }
  })
  .filter(({ id }) => id !== 29003)

export const sharedCalls: Area = {
  [momentDetail]: call => opened(call, essays),
  'POST forum/public/businessEssayController/action-22015'({ query }) {
    // Keeps the order of the request; ids without an essay, such as 29003, drop out.
    const found = query.essayIdList.split(',').flatMap(asked => essays.filter(({ id }) => String(id) === asked))
    return found.length ? found : undefined
  },
}

export const calls: Area = {
  // In the order of the ids' values, not of the request.
  'POST uic/info/listUserInfoByUid': call =>
    call.query.uidList
      .split(',')
      .sort()
      .map(uid => riderOf(uid))
      .map(({ uid, nickname, avatar, gender }) => ({
        followId: uid,
        name: nickname,
        avatar,
        gender,
        followType: followTypeOf(call, uid),
      })),

  'GET web/fetchTopicMoments'(call) {
    const moments = momentsUnder(call, call.query.content)
    // `findIndex` gives -1 for an absent or unknown id, so the page then starts at 0; otherwise it
    // starts just after the last moment the client has.
    const start = moments.findIndex(({ id }) => String(id) === call.query.lastPartId) + 1
    return moments.slice(start, start + Number(call.query.limit)).map(moment => listed(call, moment))
  },
}
