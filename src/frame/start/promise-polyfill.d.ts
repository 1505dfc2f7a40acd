/**
 * Types the package's promise as the built-in constructor plus a replaceable `_immediateFn`.
 */
declare module 'promise-polyfill' {
  const CarriedPromise: PromiseConstructor & { _immediateFn: (step: () => void) => void }
  export default CarriedPromise
}
