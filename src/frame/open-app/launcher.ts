/*
 * Wires the launcher to the two address functions, passed uncalled so that each launch works them
 * out for the page then on screen.
 */
import { trackEvent } from '../tracking'
import { appAddress, downloadAddress } from './addresses'
import { AppLauncher } from './app-launcher'

const appLauncherConfig = { appAddress, patience: 2500 }
const appLauncherExtra = { downloadAddress }

/** The one launcher of the page. */
export const appLauncher = new AppLauncher(appLauncherConfig, trackEvent, 'S_00000000000108', appLauncherExtra)
