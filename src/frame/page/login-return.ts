import type { LocationQueryRaw, Router } from 'vue-router'
import { goTo, hasOwnPast, stepBack } from './go-to'

/** Steps back to the page that led to the login; 0 when the visit began with it. */
const stepsToOpener = (): number => history.state?.stepsToOpener ?? Number(hasOwnPast())

/** Every login entry in the history keeps its own way back: after a reload the referrer names the page itself. */
export const keepOpener = () => history.replaceState({ ...history.state, stepsToOpener: stepsToOpener() }, '')

/** Opens the login page, or another mode of it: an entry of its own, which the return after the login skips. */
export function openLogin(router: Router, query: LocationQueryRaw = {}) {
  const isOpen = router.currentRoute.value.name === 'login'
  const steps = stepsToOpener()
  return router.push({ name: 'login', query, state: { stepsToOpener: isOpen ? steps && steps + 1 : 1 } })
}

/** Back to the page from which the login was opened. */
export function returnAfterLogin(router: Router) {
  const steps = stepsToOpener()
  return steps ? stepBack(router, steps) : goTo('/home', { replace: true })
}
