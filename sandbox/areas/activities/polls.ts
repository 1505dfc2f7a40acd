/*
 * Answers the calls of a poll: one returns the poll with computed tallies, the other stores a
 * ballot. Both use the ballots kept by `ballotsOf` under the vote id, so a submitted ballot shows
 * up in a later fetch as extra votes and, for a request with an `autherid`, as `isVote`.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'

const day = 86_400_000
const roads = {
  title: '今年最想骑的路',
  description: '得票最高的线路，我们组队出发',
  options: ['川藏南线', '独库公路', '海南环岛', '草原天路', '皖南川藏线'],
}

const votes: Partial<Record<string, typeof roads & { info?: object; days?: [begin: number, end: number] }>> = {
  61: { ...roads, info: { voteLimit: 2, cover: '/static/img/article/mountain-road.jpg' } },
  62: { ...roads, days: [-9, -1] },
  63: { ...roads, days: [1, 9] },
  64: { ...roads, info: { status: 0 } },
  65: { title: '给新车起个名字', description: '四个候选，选出你的最爱', options: ['追光', '长风', '破晓', '远山'] },
}

const ballotsOf = remember(() => new Map<string, string[]>())

export const calls: Area = {
  'GET web/fetchVote'(call) {
    const { voteId, autherid } = call.query
    const vote = votes[voteId]
    if (!vote) return refuse(404, '该投票不存在')
    // Without `days` a poll began three days ago and ends in six. `info` is spread last into
    // `voteInfo`, so 61 raises the limit to 2 and 64 sets the status to 0.
    const { title, description, options, info, days: [begin, end] = [-3, 6] } = vote
    const ballot = ballotsOf(call).get(voteId)
    // Five options without a ballot get 10500, 5727, 3938, 3000 and 2423; a ballot of '1,3' adds
    // one to the first and the third.
    const counts = options.map(
      (_, index) => Math.round(12_600 / (index + 1.2)) + Number(ballot?.includes(String(index + 1)) ?? 0),
    )
    const total = counts.reduce((sum, count) => sum + count)
    return {
      voteInfo: {
        title,
        description,
        displayTitle: 1,
        voteLimit: 1,
        status: 1,
        beginTime: Date.now() + begin * day,
        endTime: Date.now() + end * day,
        ...info,
      },
      voteResult: options.map((content, index) => ({
        itemId: index + 1,
        content,
        number: counts[index],
        percent: Math.round((counts[index] / total) * 1000) / 10,
      })),
      isVote: Boolean(autherid && ballot),
    }
  },
  'POST web/submitVote'(call) {
    const voteId = String(call.body.voteId)
    if (ballotsOf(call).has(voteId)) return refuse(1, '您已投过票')
    // The list [1, 3] and the text '1,3' both become ['1', '3'], the form in which the fetch looks
    // up item ids.
    ballotsOf(call).set(voteId, String(call.body.voteItems).split(','))
    return null
  },
}

export const examples: Example[] = [
  { address: '/vote-page/61', shows: '投票：多选', as: 'android', loggedIn: true },
  { address: '/vote-page/62', shows: '投票：已结束，没有封面', as: 'ios', loggedIn: true },
  { address: '/vote-page/60', shows: '投票：不存在' },
  { address: '/vote-result/61', shows: '投票结果' },
  { address: '/zt/2022/7/once-vote-page?id=65', shows: '征名投票', as: 'android', loggedIn: true },
  { address: '/zt/2022/7/once-vote-result?id=65', shows: '征名投票结果' },
]
