/** To a page, a screen over its web view is the same as another app in front. */
export function tellCovered(page: Document, isCovered: boolean) {
  Object.defineProperty(page, 'hidden', { configurable: true, value: isCovered })
  page.dispatchEvent(new Event('visibilitychange'))
}
