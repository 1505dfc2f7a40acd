export { ownLocal, ownSession } from './own-storage'
export * from './session'
export { currentReader, readStored, store } from './storage'
