export * from './session'
export { readStored, store } from './storage'
