const cardKinds: Record<number, string> = { 4: '电话卡', 5: '油卡', 6: '京东卡' }

/** The card that an `orderType` exchanges energy for; empty for every other type. */
export const cardKindOf = (orderType: number) => cardKinds[orderType] ?? ''

/** In an order, type 6 is also a phone top-up that is paid from the wallet. */
export const isWalletTopUp = (orderType: number) => orderType === 6

export const chargesEnergy = (orderType: number) => orderType <= 6
