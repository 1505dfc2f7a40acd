import { trackEvent } from '@/frame/tracking'
import type { OrderRow } from '../records'

type Tracked = Pick<OrderRow, 'checkOrderNo' | 'userOrderState'>

export const trackedOrder = ({ checkOrderNo, userOrderState }: Tracked) => ({
  order_num: checkOrderNo,
  status: userOrderState,
})

/** A button of the order detail or of its dialogs, by its text. */
export const trackOrderButton = (order: Tracked, tag: string) =>
  trackEvent('A_40766004199', { ...trackedOrder(order), tag })
