import { readStored } from '@/frame/session'

/** The login that a mini program hands to the content pages in their address. Only its own actions use it. */
export function miniProgramReader() {
  const { uid = '', token = '', articleId = '' } = readStored(localStorage, 'minUserInfo')
  return { uid: String(uid), token: String(token), articleId: String(articleId) }
}
