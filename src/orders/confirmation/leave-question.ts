import { onBeforeRouteLeave } from 'vue-router'
import { goBack } from '@/frame/page'
import { ownSession } from '@/frame/session'
import { messageBox } from '@/frame/ui/message-box'
import { mailAddress } from '../addresses/hand-overs'
import { goodData } from '../goods/good-data'

/** Asks before the rider abandons the order, until `disarm` is called. */
export function useLeaveQuestion(message: string) {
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
    mailAddress.drop()
    if (name === 'login') disarm()
    if (isArmed) ask()
    return !isArmed
  })

  return disarm
}
