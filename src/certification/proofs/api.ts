import { answerOf, callByName, envelopeOf, read } from '@/frame/server'

interface OutsideAccount {
  platformName: string
  platformAccount: string
  platformImg: string
  authorTag: string
}

export const submitExternalCreatorCertification = (account: OutsideAccount) =>
  answerOf(callByName('submitExternalCreatorCertification', { platformType: 1, ...account }), () => {})

export interface Profession {
  name: string
  /** Markup that names the proofs, any one of which will do. */
  tip: string
}

export type ProfessionTree = { name: string; list: Profession[] }[]

function readProfession(raw: unknown): Profession {
  const { name, tip } = read.record(raw)
  return { name: read.text(name), tip: read.text(tip) }
}

/** The trades with their professions, whatever code the answer has. */
export async function fetchProfessionList(): Promise<ProfessionTree> {
  const { data } = await envelopeOf(callByName('fetchProfessionList'))
  return read
    .list(data, read.record)
    .map(({ name, list }) => ({ name: read.text(name), list: read.list(list, readProfession) }))
}
