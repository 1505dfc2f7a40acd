import { client } from './client'
import { accountOperations } from './operations/account'

/**
 * Settles once the host has told who the reader is; at once where no host is.
 * `patience` limits the wait for that answer, counted from when the host can be asked.
 */
export const init = (patience?: number) =>
  new Promise<void>(resolve => {
    if (!client.isInsideHost || !(window.isAndroid || window.isIOS)) return resolve()
    client.whenReady(() => {
      if (patience) setTimeout(resolve, patience)
      accountOperations.getUserData(() => resolve())
      accountOperations.getDeviceData()
    })
  })
