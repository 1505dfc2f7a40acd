/*
 * Gives the page's window the host that the chosen surroundings call for: an injected object, a
 * bridge that waits for a signal, or a mini program's object. A phone shell or the file protocol
 * adds its own step.
 */
import { calls, type Call } from './calls'
import { awaitIosSignal, injectAndroidHost } from './channels'
import { miniProgram } from './mini-program'
import { servePackagedPictures } from './offline-article'
import { share } from './operations'
import { keepOwnHistory } from './own-history'
import { shell } from './screen'
import { chooseSurroundings, shiftClock, surroundPage } from './surroundings'

declare global {
  interface Window {
    standIn: {
      /** What the host received from this page. */
      calls: Call[]
      /** The host's own share button. */
      share: () => void
    }
  }
}

shiftClock()
const surroundings = chooseSurroundings()
surroundPage(surroundings)
if (surroundings === 'android') injectAndroidHost()
if (surroundings === 'ios') awaitIosSignal()
if (location.protocol === 'file:') servePackagedPictures()
if (surroundings === 'mini') window.uni = miniProgram
if (shell) keepOwnHistory()
// This is the array that receive pushes to, so later calls show too.
window.standIn = { calls, share }
