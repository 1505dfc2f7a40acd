import type { CertifyType } from '@/content/certification-marks'
import { answerOf, callByName, read } from '@/frame/server'
import { getUserInfo, readerId } from '@/frame/session'

const readState = (value: unknown) => (read.text(value) ? read.number(value) : undefined)

function readStatusRecord(payload: unknown) {
  const from = read.record(payload)
  return {
    /** A `CertifyApplyStatus`; every code above 2 means not applied. */
    status: readState(from.status),
    /** The same for the application as a creator of an outside platform. */
    thirdStatus: readState(from.thirdStatus),
    /** 0 not set, 1 male, 2 female */
    gender: read.number(from.gender),
    avatar: read.flag(from.avatar),
    mobile: read.flag(from.mobile),
    wechat: read.flag(from.wechat),
    city: read.flag(from.city),
    /** Quality articles and quality posts of the last 30 days. */
    viewCnt: read.number(from.viewCnt),
    primeCnt: read.number(from.primeCnt),
  }
}

export type CertifyStatusRecord = ReturnType<typeof readStatusRecord>

/** The reader's application for one kind, and the conditions that they meet. */
export const fetchCertificationStatus = (type: CertifyType | '') =>
  answerOf(callByName('fetchCertificationStatus', { uid: readerId(), type }), readStatusRecord)

/** `application` holds the fields that its kind asks for. */
export const submitCertification = (type: CertifyType, application: Record<string, read.Id>) =>
  answerOf(callByName('submitCertification', { userName: getUserInfo().username, type, ...application }), () => {})

/** A vehicle's record has status codes of its own, not those of an application. */
const vehicleStates: Record<string, 'failed' | 'certified' | 'inReview' | undefined> = {
  0: 'failed',
  1: 'certified',
  2: 'inReview',
}

function readCertifiedVehicle(raw: unknown) {
  const from = read.record(raw)
  return {
    certId: read.asSent(from.certId),
    state: vehicleStates[read.text(from.status)],
    /** Shown on the rider's home page. */
    isDefault: read.flag(from.isDefault),
    /** Empty for a model that the library lacks. */
    goodId: read.id(from.goodId),
    goodPic: read.text(from.goodPic),
    brandName: read.text(from.brandName),
    goodName: read.text(from.goodName),
    seriesName: read.text(from.seriesName),
  }
}

export type CertifiedVehicle = ReturnType<typeof readCertifiedVehicle>

/** All of a rider's vehicles, also those in review or refused. */
export const fetchCertifiedVehicles = (owner: { autherid: read.Id; userId?: read.Id }) =>
  answerOf(callByName('fetchCertifiedVehicles', { ...owner, page: 1, rows: 1000 }), payload =>
    read.list(payload, readCertifiedVehicle),
  )
