import { answerOf, callByName, read, webOrigin } from '@/frame/server'
import { readerId } from '@/frame/session'

/** The text with which the reader's friends can help in a period. */
export const createInviteCommand = (snatchId: string) =>
  answerOf(
    callByName('createInviteCommand', {
      url: `${webOrigin}/energy-lottery-invite?id=${encodeURIComponent(snatchId)}`,
      businessId: snatchId,
      type: 'activity',
      userId: readerId(),
    }),
    read.text,
  )

/** The period, the inviter and the prize picture that a command stands for. */
export const resolveInviteCommand = (command: string) =>
  answerOf(callByName('resolveInviteCommand', { command }), payload => {
    const { businessId, userId, firstImg } = read.record(payload)
    return { businessId: read.asSent(businessId), userId: read.asSent(userId), firstImg: read.text(firstImg) }
  })

export const helpLotteryFriend = (snatchId: read.Id, inviteUserId: read.Id) =>
  answerOf(callByName('helpLotteryFriend', { snatchId, inviteUserId }), () => {})
