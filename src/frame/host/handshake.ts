import { client } from './client'
import { accountOperations } from './operations/account'

/** Settles once the host has told who the reader is; at once where no host is. */
export const init = () =>
  new Promise<void>(resolve => {
    if (!client.isInsideHost || !(window.isAndroid || window.isIOS)) return resolve()
    client.whenReady(() => {
      accountOperations.getUserData(() => resolve())
      accountOperations.getDeviceData()
    })
  })
