import type { trackEvent } from '../tracking'
import { toast } from '../ui/toast'

interface LauncherConfig {
  /** What the phone is asked to open; empty when nothing can be, and the download follows at once. */
  appAddress: () => string
  /** Milliseconds after which a page still on screen tells that the app isn't there. */
  patience: number
}

interface LauncherExtra {
  downloadAddress: () => string
}

/** Opens the app, or leads to its download where it isn't installed. */
export class AppLauncher {
  private endAttempt = () => {}

  constructor(
    private readonly config: LauncherConfig,
    private readonly track: typeof trackEvent,
    private readonly eventId: string,
    private readonly extra: LauncherExtra,
  ) {}

  invoke() {
    this.endAttempt()
    const address = this.config.appAddress()
    if (!address) return this.download()
    this.waitForApp()
    toast({ message: '正在打开Velorn App', duration: this.config.patience })
    location.assign(address)
  }

  /** An app that opens covers the page. A reader who has gone on to another page no longer waits for it. */
  private waitForApp() {
    const page = location.pathname
    const timer = setTimeout(() => {
      this.endAttempt()
      if (location.pathname === page) this.download()
    }, this.config.patience)
    const opened = () => {
      this.endAttempt()
      this.track(this.eventId, { status: 'opened' })
    }
    const covered = () => document.hidden && opened()
    document.addEventListener('visibilitychange', covered)
    window.addEventListener('pagehide', opened)
    this.endAttempt = () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', covered)
      window.removeEventListener('pagehide', opened)
    }
  }

  private download() {
    const url = this.extra.downloadAddress()
    this.track(this.eventId, { status: 'download', url })
    location.assign(url)
  }
}
