/*
 * Talks to the sign-up service: status, hand-in, count and ticker. Status and hand-in read the
 * whole envelope, because for them a code other than 0 can be a regular result. Any further code
 * is thrown as a `CallFailure`, for which `signUpFailure` finds the words.
 */
import {
  ACTIVITYURL,
  answerOf,
  callByName,
  CallFailure,
  envelopeOf,
  httpClient,
  noConnection,
  read,
} from '@/frame/server'
import { readerId } from '@/frame/session'

export const alreadySignedUp = 3001

/**
 * `params` is spread after the reader's id, so an `autherid` among them would replace it.
 */
export const callSignUpService = (method: 'get' | 'post', path: string, params: read.Raw, data?: object) =>
  httpClient({
    method,
    url: `${ACTIVITYURL}sign/up/omni/${path}`,
    params: { autherid: readerId(), ...params },
    data,
  })

/** Whether the reader has signed up, and if so under which name and number. */
export async function fetchSignUpStatus(activityId: string) {
  const envelope = await envelopeOf(callSignUpService('get', 'user/sign/up', { activityId }))
  if (envelope.code !== 0 && envelope.code !== alreadySignedUp) throw new CallFailure(envelope, 'common')
  // The data is one text with the number first. Just the first comma divides, so
  // '13800000001,Li,Ming' gives the name 'Li,Ming'.
  const [mobile, ...name] = read.text(envelope.data).split(',')
  return { isSignedUp: envelope.code === alreadySignedUp, message: envelope.msg, mobile, username: name.join(',') }
}

interface SignUp {
  activityId: string
  userName: string
  phone: string
  code: string
  province?: string
  city?: string
  goodsId?: read.Id
}

/** `repeatCode` is how this kind of campaign says that the reader took part before, which is no refusal. */
export async function submitActivitySignUp(signUp: SignUp, repeatCode: number) {
  const envelope = await envelopeOf(callByName('submitActivitySignUp', { ...signUp, userId: readerId() }))
  if (envelope.code !== 0 && envelope.code !== repeatCode) throw new CallFailure(envelope, 'common')
  return { isRepeat: envelope.code === repeatCode, message: envelope.msg }
}

/**
 * The server's own message goes first. A failure with neither message nor code is put down to the
 * connection.
 */
export const signUpFailure = ({ code, message }: CallFailure) =>
  message || (code === undefined ? noConnection : '提交失败，请稍后再次尝试')

export const fetchSignUpCount = (activityId: string) =>
  answerOf(callByName('fetchSignUpCount', { activityId }), count => read.number(count))

function readParticipant(row: unknown) {
  const { avatar, content } = read.record(row)
  return { avatar: read.text(avatar), content: read.text(content) }
}

export const fetchSignUpTicker = (activityId: string) =>
  answerOf(callByName('fetchSignUpTicker', { activityId }), rows => read.list(rows, readParticipant))
