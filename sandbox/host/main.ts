import { awaitIosSignal, calls, injectAndroidHost } from './channels'
import { chooseSurroundings, surroundPage } from './surroundings'

declare global {
  interface Window {
    /** What the stand-in host received from this page. */
    standIn: { calls: typeof calls }
  }
}

const surroundings = chooseSurroundings()
surroundPage(surroundings)
if (surroundings === 'android') injectAndroidHost()
if (surroundings === 'ios') awaitIosSignal()
window.standIn = { calls }
