import { formatYuan } from '@/frame/format'
import type { SumRow } from '@/frame/ui/PriceSum.vue'
import type { Fee } from '../records'

/** Only the inspection itself shows its discount. Another discounted fee shows no amount. */
function rowOf({ colName: label, colPrice, discount }: Fee): SumRow {
  if (discount === 100) return { label, amount: colPrice > 0 ? `¥${formatYuan(colPrice)}` : '' }
  if (label !== '检测服务费') return { label, amount: '' }
  // Not rounded to cents. The product comes first, which keeps the quotient free of binary noise.
  const amount = `${formatYuan(colPrice)} * ${discount / 100} = ¥${(colPrice * discount) / 10_000}`
  return { label, badge: `${discount / 10} 折`, amount: colPrice > 0 ? amount : '' }
}

export const feeRows = (fees: Fee[]) =>
  fees.flatMap(fee => [
    rowOf(fee),
    ...fee.subDetails.map(({ colName, colPrice }): SumRow => ({
      label: `-${colName}`,
      amount: `¥${formatYuan(colPrice)}`,
      kind: 'part',
    })),
  ])
