import { read } from '@/frame/server'

export function readEssay(row: unknown) {
  const raw = read.record(row)
  const text = (name: string) => read.text(raw[name])
  const number = (name: string) => read.number(raw[name])
  return {
    id: read.asSent(raw.id),
    type: text('type'),
    isVideo: raw.type !== 'moment_detail',
    title: text('title'),
    subject: text('subject'),
    content: text('content'),
    pictures: read.list(raw.imageInfo, picture => read.text(read.record(picture).imgUrl)),
    duration: number('duration'),
    author: { uid: text('autherid'), name: text('auther'), avatar: text('autherimg') },
    rank: number('rank'),
    viewCnt: number('viewCnt'),
    votes: number('votes'),
    /** Votes that are missing to the rank above; `likesLess` is the same in likes. */
    votesLess: number('votesLess'),
    dailyVoteFull: read.flag(raw.dailyVoteFull),
    /** The day for which `dailyVoteFull` holds. */
    countedOn: new Date().toDateString(),
    isLiked: read.flag(raw.praise),
    praiseCnt: number('praiseCnt'),
    likesLess: number('likesLess'),
    review: reviewOf(number('status'), read.number(raw.auditStatus, 1)),
    reason: text('reason'),
    awardName: text('awardName'),
    prizeName: text('prizeName'),
    receiver: {
      uname: text('uname'),
      mobile: text('mobile'),
      province: text('province'),
      city: text('city'),
      address: text('address'),
    },
    claimDays: number('ugcPrizeGetDaysLimit'),
  }
}

/** One submission to a UGC activity. */
export type UgcEssay = ReturnType<typeof readEssay>

/** "rejected" is the verdict of the content review, "refused" that of the activity's own, which comes second. */
type Review = 'pending' | 'rejected' | 'refused' | 'accepted'

const contentReviews: Partial<Record<number, Review>> = { 2: 'pending', 3: 'rejected' }
const activityReviews: Partial<Record<number, Review>> = { [-1]: 'pending', 0: 'refused' }

const reviewOf = (status: number, auditStatus: number) =>
  contentReviews[status] ?? activityReviews[auditStatus] ?? 'accepted'

export const untitled = '「精彩内容」'
export const cardTitle = ({ subject, content }: UgcEssay) => subject || content || untitled

export const hasReceiver = ({ receiver }: UgcEssay) => Boolean(receiver.uname || receiver.mobile || receiver.address)
