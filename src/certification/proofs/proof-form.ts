/*
 * Pairs each kind of proof with the checks that must pass and the request that sends it, and
 * groups these pairs into modes by the query's `type`. All records read one flat set of proofs, so
 * the `out` mode can check and send a real name and an outside account from the same values. In a
 * check, true marks what is missing.
 */
import { CertifyType } from '@/content/certification-marks'
import type { Check } from '@/frame/form/checks'
import { readerId } from '@/frame/session'
import { submitCertification } from '../api'
import { submitExternalCreatorCertification } from './api'

export const emptyProofs = {
  realName: '',
  IDnumber: '',
  idImg: '',
  idImgReverse: '',
  platformName: '',
  platformAccount: '',
  platformImg: '',
}

/**
 * `authorTag` has no empty value above, so whoever builds the proofs has to add it before a record
 * checks or sends them.
 */
type Proofs = typeof emptyProofs & { authorTag: string }

/** A record that the form can send: what it needs, and its request. */
interface ProofRecord {
  checks: (proofs: Proofs) => Check[]
  send: (proofs: Proofs) => Promise<void>
}

export const realNameRecord: ProofRecord = {
  checks: ({ realName, IDnumber, idImg, idImgReverse }) => [
    [!realName, '请填写您的真实姓名'],
    [!IDnumber, '请填写您的身份证号'],
    [!idImg, '请上传您的身份证正面'],
    [!idImgReverse, '请上传您的身份证反面'],
  ],
  // This record goes out without the card's pictures.
  send: ({ realName, IDnumber }) =>
    submitCertification(CertifyType.realName, { uid: readerId(), certImg: '', manageName: realName, idCard: IDnumber }),
}

const femaleRecord: ProofRecord = {
  checks: ({ idImg }) => [[!idImg, '请上传身份证照片']],
  // Both addresses travel in one field, front first: '/a.jpg' and '/b.jpg' go out as
  // '/a.jpg,/b.jpg'.
  send: ({ idImg, idImgReverse }) =>
    submitCertification(CertifyType.femaleRider, { certImg: `${idImg},${idImgReverse}` }),
}

const outsideRecord: ProofRecord = {
  checks: ({ platformName, platformAccount, platformImg, authorTag }) => [
    [!platformName, '请输入平台名称'],
    [!platformAccount, '请输入账号名称'],
    [!platformImg, '请上传平台截图'],
    [!authorTag, '请先选择创作擅长方向'],
  ],
  // The fields are picked one by one because the request spreads whatever it is given: the whole
  // set of proofs would carry the identity number along.
  send: ({ platformName, platformAccount, platformImg, authorTag }) =>
    submitExternalCreatorCertification({ platformName, platformAccount, platformImg, authorTag }),
}

/** By the query's `type`. `records` are sent in their order. */
export const modes = new Map<string, { title?: string; event?: string; records: ProofRecord[] }>([
  ['out', { title: '外部平台创作者认证', event: 'A_50214001032', records: [realNameRecord, outsideRecord] }],
  ['creator', { title: '实名认证', event: 'A_50214002553', records: [realNameRecord] }],
  ['girlfriend', { records: [femaleRecord] }],
])
