import { onScopeDispose } from 'vue'

/**
 * Of several calls only the newest counts. Awaiting an older one, or one whose page is gone, never
 * goes on, so what follows needs no check. A cached page still gets its answer while it is out of sight.
 */
export function useLatest() {
  let newest = 0
  onScopeDispose(() => newest++)

  return function latest<Value>(call: Promise<Value>): Promise<Value> {
    const own = ++newest
    return new Promise((resolve, reject) => {
      call.then(
        value => own === newest && resolve(value),
        failure => own === newest && reject(failure),
      )
    })
  }
}
