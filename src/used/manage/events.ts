import { trackEvent } from '@/frame/tracking'

/** The tracking events of an owner's actions, by where they happen. */
const events = {
  edit: ['A_10310001720', 'A_XCX0338001905'],
  sellOnCard: ['A_10310001721', 'A_XCX0338001906'],
  sell: ['A_10310001721', 'A_XCX0338001907', 'A_XCX0340001896'],
  confirmSale: ['A_ERSC0310001901', 'A_XCX0338001907', 'A_XCX0340001896'],
  cancelSale: ['A_ERSC0310001902', 'A_XCX0338001908', 'A_XCX0340002316'],
  refresh: ['A_ERSC0310001856', 'A_XCX0338001909', 'A_XCX0340001897'],
  delete: ['A_10310001722', 'A_XCX0338001910', 'A_XCX0340001898'],
  confirmDelete: ['A_10310001724', 'A_XCX0338001912', 'A_XCX0340001898'],
  cancelDelete: ['A_10310001723', 'A_XCX0338001913'],
  cancelMenu: ['A_ERSC0310001881', 'A_XCX0338001911', 'A_XCX0340001899'],
} satisfies Record<string, [usual: string, inProgram: string, onDetail?: string]>

export type OwnerAction = keyof typeof events

interface Place {
  isProgram: boolean
  isCarDetail?: boolean
}

export function trackOwner(action: OwnerAction, { isProgram, isCarDetail }: Place, params?: Record<string, number>) {
  const [usual, inProgram, onDetail = inProgram] = events[action]
  // The detail has its own events only in a mini program; those for cancelling count everywhere.
  const countsAsDetail = isCarDetail && (isProgram || action.startsWith('cancel'))
  trackEvent(countsAsDetail ? onDetail : isProgram ? inProgram : usual, params)
}
