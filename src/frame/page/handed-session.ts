import { useRoute } from 'vue-router'
import { isFile, queryText } from '../address'
import { acceptSession } from '../session'
import { useQueryChange } from './page-key'

const fields = ['uid', 'token', 'username', 'avatar', 'mobile']

/**
 * Takes over the login that a mini program or the business app wrote into the page's address, and removes it from
 * there. Call it in the page's setup, and await its result before the first call that needs the login.
 * Gives whether a login was taken over, and nothing when the main API couldn't tell whose it is; never rejects.
 */
export async function takeOverSession() {
  const { path, query, params } = useRoute()
  const changeQuery = useQueryChange()
  const given = fields.map(name => [name, queryText(query[name] ?? params[name])])
  const handed = Object.fromEntries(given.filter(([, text]) => text))
  // Written links keep the token of a file. A page in its place gets no login with it.
  if (isFile(path) || (query.token ?? params.token) === undefined) return false
  const cleaned = changeQuery(Object.fromEntries(fields.map(name => [name, undefined]))).catch(console.warn)
  const [isAccepted] = await Promise.all([acceptSession(handed), cleaned])
  return isAccepted
}
