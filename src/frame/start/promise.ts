import CarriedPromise from 'promise-polyfill'

const turn = Promise.resolve()

/** Some web views ship a promise of their own that breaks the order of steps: pages run on this one everywhere. */
export function carryPromise() {
  // The polyfill would wait for a timer between steps, which browsers stretch to 4 ms and more.
  CarriedPromise._immediateFn = step => void turn.then(step)
  window.Promise = CarriedPromise
}
