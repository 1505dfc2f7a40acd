/*
 * Answers the calls of a submission contest from one built list of 45 entries that every activity
 * shares. submissionsOf lays the reader's own places, posts, votes, likes and prize contact over
 * that list, and the list, single, own and prize answers are cut from its result. Submitting,
 * voting and saving a contact only write to the three remembered stores, so their effect shows at
 * the next read. The review filter applies to the paged list alone.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { asAuthor, otherRiders, riderAt, riderOf } from '../../data/riders.ts'
import { momentDetail, opened, pictures } from '../circles/moments.ts'
import { likedBy } from '../content/threads.ts'
import { readerOf } from '../frame/accounts.ts'
import { artwork } from './publish.ts'

const ended = ['3212', '3222']
const votesADay = 2
const titles = [
  '折多山的云海，等了三天',
  '独库公路，一天骑过四季',
  '下班后的江堤，也是远方',
  '洱海边慢慢骑',
  '皖南的七十二道弯',
  '雨后的草原天路',
  '第一次带爸爸跑山',
]
const receivedMost = 1280

/**
 * Votes fall by 27 a place, from 1280 down to 92 at index 44, so the array is in ranking order as
 * built and nothing sorts it later. The picture count runs 4, 3, 2, 1 with index % 4.
 */
const submissions = Array.from({ length: 45 }, (_, index) => ({
  id: 32_001 + index,
  type: index % 4 === 2 ? 'video_detail' : 'moment_detail',
  content: titles[index % titles.length],
  imageInfo: pictures(...[1, 2, 3, 4].slice(index % 4).map(view => `entry-${index}-${view}`)),
  duration: 48 + index,
  ...asAuthor(riderAt(index)),
  votes: receivedMost - index * 27,
  viewCnt: 21_000 - index * 431,
  status: 1,
  auditStatus: 1,
}))

/** The reader's own submissions in each activity: their place in the list and their review. */
const own: Partial<Record<string, [index: number, review?: object][]>> = {
  3211: [[4]],
  3212: [[0, { awardName: '一等奖', prizeName: '碳纤维全盔', ugcPrizeGetDaysLimit: 7 }]],
  3214: [[4, { status: 3, reason: '画面中未佩戴头盔' }]],
  3221: [[4], [7, { status: 2 }], [9, { auditStatus: 0 }], [12, { status: 3 }]],
  3222: [[4]],
}

const postedOf = remember((): ((typeof submissions)[number] & { activityId: string })[] => [])
const votesOf = remember(() => new Map<string, number>())
const receiversOf = remember(() => new Map<string, object>())

/** Every submission of the activity in ranking order, those that failed the review too. */
function submissionsOf(call: Call) {
  const { activityId } = call.query
  const reader = readerOf(call)
  const posted = postedOf(call).filter(submission => submission.activityId === activityId)
  // Later spreads win: the reader's identity replaces the built author, then the review replaces
  // status or auditStatus, then the saved contact is added. Without a reader none of this applies,
  // so all 45 entries look accepted. Posts follow at index 45 and up, beyond the places listed in
  // own.
  const counted = [...submissions, ...posted].map((submission, index) => {
    const [mine, review] = own[activityId]?.find(([place]) => place === index) ?? []
    const given = votesOf(call).get(`${activityId}/${submission.id}`) ?? 0
    const { praise, praisecnt } = likedBy(call, submission.id, submission.votes)
    return {
      ...submission,
      ...(reader &&
        mine !== undefined && { ...asAuthor(riderOf(reader.uid)), ...review, ...receiversOf(call).get(activityId) }),
      votes: submission.votes + given,
      dailyVoteFull: given >= votesADay,
      praise,
      praiseCnt: praisecnt,
    }
  })
  // Needs a second pass because each gap compares totals that already include given votes and
  // likes. The first entry is compared with itself and gets 0. Two votes for the second make 1255,
  // so its votesLess drops from 27 to 25, while its rank stays 2.
  return counted.map((submission, index) => {
    const above = counted[index - 1] ?? submission
    return {
      ...submission,
      rank: index + 1,
      votesLess: above.votes - submission.votes,
      likesLess: above.praiseCnt - submission.praiseCnt,
    }
  })
}

const single = (call: Call) => ({ listData: submissionsOf(call).filter(({ id }) => String(id) === call.query.essayId) })

export const calls: Area = {
  /** What the stand-in host's composer sends. The submission passes both reviews at once. */
  'POST app/submitToActivity'(call) {
    const reader = readerOf(call)
    if (!reader) return refuse(401, '请先登录')
    // Copying the first entry supplies the accepted status, auditStatus and duration. The id
    // counts posts of all activities together, so it stays unique: the first is 32101, clear of
    // the built ids that end at 32045.
    postedOf(call).push({
      ...submissions[0],
      ...asAuthor(riderOf(reader.uid)),
      activityId: String(call.body.activityId),
      id: 32_101 + postedOf(call).length,
      type: call.body.type === '1' ? 'video_detail' : 'moment_detail',
      content: '刚骑完，来交作业',
      imageInfo: pictures('first-ride'),
      votes: 0,
      viewCnt: 0,
    })
    return null
  },
  'GET forum/ugcActivity/ugcEssayFlag'(call) {
    const isOver = ended.includes(call.query.activityId)
    return { status: isOver ? 3 : 2, all: true, my: Boolean(readerOf(call)), join: isOver }
  },
  'GET forum/ugcActivity/ugcEssayList'(call) {
    if (call.query.essayId) return single(call)
    // Ranks were set before this filter and keep their gaps. For a logged-in reader in 3221,
    // places 7, 9 and 12 drop out, leaving 42 built entries without ranks 8, 10 and 13.
    const accepted = submissionsOf(call).filter(({ status, auditStatus }) => status === 1 && auditStatus === 1)
    // Pages count from 1 and hold 20. Page 3 of 45 entries slices 40 to 60 and returns the last
    // five.
    const end = Number(call.query.page) * 20
    return {
      total: accepted.length,
      listData: (call.query.orderBy === '1' ? accepted : accepted.reverse()).slice(end - 20, end),
    }
  },
  'GET forum/ugcActivity/getSingleUgcEssay': single,
  'GET forum/ugcActivity/myEssayList': call => ({
    listData: submissionsOf(call).filter(({ autherid }) => String(autherid) === String(readerOf(call)?.uid)),
  }),
  'GET forum/ugcActivity/ugcPrizeEssayList'(call) {
    if (!ended.includes(call.query.activityId)) return []
    // Past the check above only 3212 and 3222 remain, so forest belongs to 3222.
    const palette = call.query.activityId === '3212' ? 'ocean' : 'forest'
    return [
      { img: artwork('button', palette, '一等奖 碳纤维全盔'), essayList: submissionsOf(call).slice(0, 1) },
      { img: artwork('button', palette, '二等奖 四季骑行服'), essayList: submissionsOf(call).slice(1, 4) },
    ]
  },
  'GET forum/ugcActivity/voteRank': call =>
    readerOf(call)
      ? otherRiders.map(({ avatar, nickname }, index) => ({ avatar, userName: nickname, votes: 96 - index * 4 }))
      : refuse(401, '请先登录'),
  'POST forum/ugcActivity/vote'(call) {
    // Must have the same form as the key that submissionsOf looks up, or a vote would be counted
    // here and never shown.
    const key = `${call.body.activityId}/${call.body.essayId}`
    const given = votesOf(call).get(key) ?? 0
    if (!readerOf(call)) return refuse(401, '请先登录')
    if (given >= votesADay) return refuse(1, '今天已经给TA投过票了')
    votesOf(call).set(key, given + 1)
    return null
  },
  'POST forum/ugcActivity/updatePrizeReceiveInfo'(call) {
    const { activityId, uname, mobile, province, city, address } = call.body
    if (!/^1\d{10}$/.test(String(mobile))) return refuse(1, '手机号格式不正确')
    // Stored by activity, not by submission, so submissionsOf adds it to every place that own
    // lists for that activity.
    receiversOf(call).set(String(activityId), { uname, mobile, province, city, address })
    return null
  },
}

/**
 * Posts of all activities are searched, since opened looks for the id alone.
 */
export const sharedCalls: Area = {
  [momentDetail]: call =>
    opened(
      call,
      [...submissions, ...postedOf(call)].map(submission => ({ ...submission, img: submission.imageInfo })),
    ),
}
