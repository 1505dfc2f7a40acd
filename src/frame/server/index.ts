export {
  answerOf,
  callByName,
  CallFailure,
  envelopeOf,
  failureText,
  ifRefused,
  isRefusal,
  isUnanswered,
  noConnection,
  onAnswer,
  pathByName,
  rowsOf,
  unanswered,
  type Rows,
} from './answer'
export { ACTIVITYMALLURL, ACTIVITYURL, apiBase, RESURL, WAPURL, webOrigin } from './bases'
export { httpClient, type Envelope, type Request, type Response } from './http-client'
export * as read from './read'
