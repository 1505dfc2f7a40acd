import { onScopeDispose } from 'vue'

/** Call the returned function when a call starts: what that returns tells later whether the call is still the newest. */
export function useNewest() {
  let newest = 0
  onScopeDispose(() => newest++)

  return function markNewest() {
    const own = ++newest
    return () => own === newest
  }
}

/**
 * Of several calls only the newest counts. Awaiting an older one, or one whose page is gone, never goes on,
 * so what follows needs no check. A mask therefore goes inside: `latest(underMask(call))`.
 * A cached page still gets its answer while it is out of sight.
 */
export function useLatest() {
  const markNewest = useNewest()

  return function latest<Value>(call: Promise<Value>): Promise<Value> {
    const isNewest = markNewest()
    return new Promise((resolve, reject) => {
      call.then(
        value => isNewest() && resolve(value),
        failure => isNewest() && reject(failure),
      )
    })
  }
}
