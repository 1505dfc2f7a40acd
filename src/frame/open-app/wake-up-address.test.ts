/*
 * Covers both kinds of wake-up address and how each takes over the query that the service offers.
 */
import { expect, test } from 'vitest'
import { linkWakeUp, schemeWakeUp } from './wake-up-address'

/**
 * Only the part between the first and second `?` is carried over, `_linkid_=7&c=a`; `rest` is
 * dropped.
 */
const offered = 'https://wake.example/x?_linkid_=7&c=a?rest'

test('Android opens the app by its scheme, with the query that the service offers', () => {
  expect(schemeWakeUp(offered)).toBe('norvala://open.velorn.example/?_linkid_=7&c=a')
  expect(schemeWakeUp('https://wake.example/x')).toBe('norvala://open.velorn.example/?')
})

// A page with its own `_linkid_` keeps it and takes nothing from the offered query. The download
// page is first moved to the app's host and then put back on the web site's.
test.each([
  ['a page without a query', 'https://m.example/topic/5', 'https://link.velorn.example/topic/5?_linkid_=7&c=a'],
  ['a page with one', 'https://m.example/topic/5?a=1', 'https://link.velorn.example/topic/5?a=1&_linkid_=7&c=a'],
  [
    'a page that names its link',
    'https://m.example/topic/5?_linkid_=3',
    'https://link.velorn.example/topic/5?_linkid_=3',
  ],
  ['a campaign page stays on its host', 'https://m.example/zt/vote', 'https://m.example/zt/vote?_linkid_=7&c=a'],
  [
    'the download page stays on the web site',
    'https://m.example/download',
    `https://${location.host}/download?_linkid_=7&c=a`,
  ],
])('other phones open the page itself: %s', (_, page, wakeUp) => {
  expect(linkWakeUp(offered, page)).toBe(wakeUp)
})
