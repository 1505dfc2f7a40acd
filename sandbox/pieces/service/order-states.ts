/*
 * Holds what an order looks like in each of its states: texts, icon, tone and the actions on
 * offer. It is plain data keyed by the states of api.ts.
 */
import type { IconName } from '@/frame/ui/icons'
import type { StateTone } from '@/frame/ui/StateHeader.vue'
import type { OrderState } from './api'

export type OrderAction = 'call' | 'cancel' | 'pay' | 'delete' | 'bookAgain'

interface StateLook {
  text: string
  note?: string
  icon: IconName
  tone: StateTone
  /** What the sum is called. */
  total: string
  actions: OrderAction[]
}

/**
 * The Record type demands an entry for each OrderState, so a state added in api.ts fails the type
 * check until it has a look here.
 */
export const orderStates: Record<OrderState, StateLook> = {
  unpaid: { text: '等待付款', icon: 'wallet', tone: 'brand', total: '待付款', actions: ['call', 'cancel', 'pay'] },
  booked: {
    text: '等待到店',
    note: '到店后出示订单编号即可',
    icon: 'clock',
    tone: 'accent',
    total: '已支付',
    actions: ['call', 'cancel'],
  },
  finished: {
    text: '保养完成',
    note: '祝你一路顺风',
    icon: 'check',
    tone: 'success',
    total: '已支付',
    actions: ['call', 'delete', 'bookAgain'],
  },
  cancelled: {
    text: '订单已取消',
    note: '已付的费用将原路退回',
    icon: 'order',
    tone: 'quiet',
    total: '合计',
    actions: ['delete', 'bookAgain'],
  },
}
