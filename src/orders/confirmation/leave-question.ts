import { onBeforeRouteLeave } from 'vue-router'
import { goBack } from '@/frame/page'
import { ownSession } from '@/frame/session'
import { messageBox } from '@/frame/ui/message-box'
import { toast } from '@/frame/ui/toast'
import { goodData } from '../goods/good-data'

export const beingCreated = '订单提交中，请稍等'

/**
 * Asks before the rider abandons the order, until `disarm` is called or the order exists. While it is being created
 * it can't be abandoned any more, and the rider stays to see what comes of it.
 */
export function useLeaveQuestion(message: string, stage: () => 'choosing' | 'creating' | 'exists') {
  let isArmed = true
  let isAsking = false
  const disarm = () => void (isArmed = false)

  async function ask() {
    if (isAsking) return
    isAsking = true
    const buttons = { confirmButtonText: '是', cancelButtonText: '否', showCancelButton: true }
    const answer = await messageBox({ message, ...buttons, closeOnPopstate: false })
    isAsking = false
    if (answer !== 'confirm') return
    ownSession.removeItem('myAddress')
    goodData.drop()
    disarm()
    goBack()
  }

  onBeforeRouteLeave(({ name }) => {
    if (name !== 'my-address') ownSession.removeItem('myRemarks')
    if (name === 'login') return disarm()
    if (stage() === 'creating') toast(beingCreated)
    else if (stage() === 'choosing' && isArmed) ask()
    else return true
    return false
  })

  return disarm
}
