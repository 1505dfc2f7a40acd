export { ownDrafts, ownLocal, ownSession } from './own-storage'
export * from './session'
export { hasLoginEnded, hasReaderChanged, readStored, startPagesOfReader, store } from './storage'
