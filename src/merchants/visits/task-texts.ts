/*
 * Words the audit state and the deadline of a shop task.
 */
import { pad, type TimeLeft } from '@/frame/format'
import type { ShopTaskRecord } from './api'

const rewards: Partial<Record<number, number>> = { 1: 1000, 4: 5000 }
/**
 * Type 1 earns 1000 and type 4 earns 5000; any other, such as 0, earns 2000.
 */
const rewardOf = ({ taskType }: ShopTaskRecord) => rewards[taskType] ?? 2000

interface AuditState {
  text: string
  isPassed?: true
  tip: (shop: ShopTaskRecord) => string
}

/**
 * Status 0 has no entry, so a lookup can give undefined.
 */
export const auditStates: Partial<Record<number, AuditState>> = {
  1: { text: '审核中', tip: shop => `审核通过后将奖励${rewardOf(shop)}能量` },
  2: { text: '审核通过', isPassed: true, tip: shop => `${rewardOf(shop)}能量已发放` },
  3: { text: '审核失败', tip: shop => shop.failReason },
}

export function deadlineTip({ total, allHours, minutes }: TimeLeft) {
  if (!total) return '任务已过期'
  // With 0 hours and 30 minutes left the hours are dropped: 请于30分前.
  return `请于${allHours ? pad(allHours) + '时' : ''}${pad(minutes)}分前完成探店，探店成功后将获得能量奖励`
}
