import { webOrigin } from '@/frame/server/bases'
import { settings } from '@/frame/settings'

/** From the file system every address needs its host. */
export const site = (path: string) => new URL(path, webOrigin).href

export const api = (path: string) => site(settings.mainApi) + path
