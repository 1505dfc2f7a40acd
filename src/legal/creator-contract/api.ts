import { answerOf, callByName, read } from '@/frame/server'

type User = { uid: number | string }

/** Whether the user has confirmed the creator agreement. */
export const fetchCreatorContractStatus = (user: User) =>
  answerOf(callByName('fetchCreatorContractStatus', user), status => read.number(status) !== 0)

export const signCreatorContract = (user: User) => answerOf(callByName('signCreatorContract', user), () => {})
