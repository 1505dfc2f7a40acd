import { onScopeDispose } from 'vue'
import { uncover } from './loading-mask'

/**
 * Hand each call that starts to the returned function: what that returns tells later whether the call is still
 * the newest. The page doesn't wait under the mask for one that isn't.
 */
export function useNewest() {
  let newest: { call?: Promise<unknown> } = {}

  function markNewest(call?: Promise<unknown>) {
    uncover(newest.call)
    const own = (newest = { call })
    return () => own === newest
  }
  onScopeDispose(() => markNewest())
  return markNewest
}

let submits = 0

/** Counts the call of a submit when it starts, and again when it has settled. */
export function countSubmit<Answer>(call: Promise<Answer>): Promise<Answer> {
  submits++
  return call.finally(() => submits++)
}

/**
 * Call it when a server is asked: what it returns tells later whether a submit has begun or ended since. The answer may
 * then hold the state from before that submit.
 */
export function watchSubmits() {
  const before = submits
  return () => submits !== before
}

/**
 * Of several calls only the newest counts. Awaiting an older one, or one whose page is gone, never goes on,
 * so what follows needs no check. A mask therefore goes inside: `latest(underMask(call))`.
 * A cached page still gets its answer while it is out of sight.
 */
export function useLatest() {
  const markNewest = useNewest()

  return function latest<Value>(call: Promise<Value>): Promise<Value> {
    const isNewest = markNewest(call)
    return new Promise((resolve, reject) => {
      call.then(
        value => isNewest() && resolve(value),
        failure => isNewest() && reject(failure),
      )
    })
  }
}
