/*
 * Keeps track of who has confirmed the creator agreement, so that signing changes what the status
 * call answers.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'

/** The uids that have confirmed the agreement. Rider 1002 has from the start. */
const signersOf = remember(() => new Set([1002]))

/**
 * The status is sent as 1 or 0, not as a boolean.
 */
export const calls: Area = {
  'GET web/fetchCreatorContractStatus': call => Number(signersOf(call).has(Number(call.query.uid))),
  'POST web/signCreatorContract': call => {
    // The set holds numbers, and a uid left as text would never match.
    const uid = Number(call.body.uid)
    if (signersOf(call).has(uid)) return refuse(1, '您已确认过此协议')
    signersOf(call).add(uid)
    return null
  },
}

export const examples: Example[] = [
  { address: '/creator-argeement', shows: '创作者协议' },
  { address: '/creator-argeement?push=1', shows: '待确认的创作者协议', as: 'android', loggedIn: true },
]
