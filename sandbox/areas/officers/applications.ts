/*
 * Takes applications for the officer roles and reports how far the one for city officer has come.
 * One function builds the handlers for all roles; they share a remembered set of role names, which
 * the status call reads as well. The login of a call is judged by readerOf.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'

/** A second application for a role is refused. "weilan" is a city officer already. */
const appliedOf = remember(() => new Set<string>())

/** Visitors may apply for these without a login, but not with one that has ended. */
const openToVisitors = ['commentator', 'growth', 'patrol']

/**
 * Returns the handler for one role. The login is checked first, so someone who has to log in again
 * is told that before hearing of an earlier application.
 */
const apply = (role: string) => (call: Call) => {
  // Being a visitor means sending no token at all. A token that readerOf no longer accepts is
  // therefore refused, even for the open roles.
  const isVisitor = !call.token && openToVisitors.includes(role)
  if (!isVisitor && !readerOf(call)) return refuse(401, '请重新登录')
  if (appliedOf(call).has(role)) return refuse(1, '你已提交过申请，请等待审核')
  appliedOf(call).add(role)
  return null
}

export const calls: Area = {
  'GET web/fetchCityOfficerStatus'(call) {
    // The answers are 1 for an officer, 0 for an application that is waiting and 2 for none.
    // Reader 1002 is tested first and stays an officer whatever was applied for.
    if (readerOf(call)?.uid === 1002) return 1
    return appliedOf(call).has('city') ? 0 : 2
  },
  'POST web/applyCityOfficer': apply('city'),
  'POST web/applyCommentOfficer': apply('commentator'),
  'POST web/applyGrowthOfficer': apply('growth'),
  'POST web/applyPatrolOfficer': apply('patrol'),
  'POST web/applyAppreciator': apply('appreciator'),
}

export const inApp = { as: 'android', loggedIn: true } as const

export const examples: Example[] = [
  { address: '/city-authentication', shows: '申请城市官', ...inApp },
  { address: '/city-authentication', shows: '申请城市官（浏览器，不能提交）' },
  { address: '/commentor/authentication', shows: '申请点评官', ...inApp },
  { address: '/grow-authentication', shows: '申请增长官', ...inApp },
  { address: '/patrol-authentication', shows: '申请巡查官', ...inApp },
  { address: '/patrol-authentication', shows: '申请巡查官（浏览器，不用登录）' },
  { address: '/appreciate/authentication', shows: '申请改装鉴赏师', as: 'ios', loggedIn: true },
]
