import { answerOf, callByName, read } from '@/frame/server'
import { readerId } from '@/frame/session'

const forReader = (name: string, values = {}) => callByName(name, { uid: readerId(), ...values })
const done = () => {}

/** The reader's own articles and videos of good quality in the last month. */
export const fetchVideoCount = () => answerOf(forReader('fetchVideoCount'), read.number)

/** False while the nickname is the one that the system gave. */
export const checkNicknameUsable = () => answerOf(forReader('checkNicknameUsable'), read.flag)

export const submitNickname = (nickname: string) => answerOf(forReader('submitNickname', { nickname }), done)

/** Sets the profile's gender to female. */
export const continueFemaleApplication = () => answerOf(forReader('continueFemaleApplication', { firstApply: 1 }), done)
