import { inTime } from '@/frame/in-time'
import { answerOf, callByName, envelopeOf, read } from '@/frame/server'

export const alreadyTookPart = 7040017

const running = 2

export const isFactoryActivityRunning = async (activityId: string) =>
  read.number((await envelopeOf(callByName('fetchFactoryActivityStatus', { activityId }))).data) === running

/** The server agrees for readers who may sign up without an SMS code, and refuses for the others. The page waits for it. */
export const checkNeedSmsCode = (uid: read.Id) =>
  inTime(
    answerOf(callByName('checkNeedSmsCode', { uid }), () => false),
    undefined,
    2000,
  ).catch(() => true)
