import { answerOf, httpClient, read, rowsOf } from '@/frame/server'
import { getUserInfo, readerId } from '@/frame/session'
import { orderPath, readOrder } from '../escrow/api'

export interface UsedCarReport {
  /** The listing */
  relatedid: read.Id
  /** The listing's owner */
  targetId: read.Id
  /** The patrol check that led to the report, else empty */
  checkId: read.Id
  /** The sender's own keys in their order, with the empty text where one has no value. */
  detail: { reportType: read.Id; notCompliant: read.Id; reportImgs: string; eventDesc: string }
}

export const submitUsedCarReport = ({ relatedid, targetId, checkId, detail }: UsedCarReport) =>
  answerOf(
    httpClient.post('forum/public/motorthreadController/action-20061', {
      idtype: 'used_car',
      content: '{}',
      relatedid,
      autherid: read.text(getUserInfo().uid),
      targetId,
      reportReasonType: 6,
      reportDetailDTO: JSON.stringify(detail),
      newCarReport: 1,
      checkId,
    }),
    () => {},
  )

/** The reader's orders that a dispute can be about, all in one answer. */
export async function listUsedCarRelatedOrders(secondHandCarId: string, reportUid: string) {
  const params = { userId: readerId(), secondHandCarId, reportUid }
  const { rows } = await rowsOf(httpClient.get(orderPath('related/list'), { params }), readOrder)
  return { rows, haveNextPage: false }
}
