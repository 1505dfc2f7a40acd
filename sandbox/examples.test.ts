/*
 * Checks that the lazily loaded pages of both route tables are each reached by some address in the
 * examples. The addresses resolve through a real router, and page records that none of them
 * matches are reported by path.
 */
import { expect, test } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { campaignRoutes } from '@/activities/campaign-routes'
import { pages } from '@/routes'
import { examples } from './server.ts'

const addresses = examples.map(({ address }) => address)
/**
 * '/zt/a' becomes '/a' and '/zt' alone becomes '/'.
 */
const underCampaigns = addresses
  .filter(address => /^\/zt\b/.test(address))
  .map(address => address.replace(/^\/zt\/?/, '/'))

test.each([
  ['main', pages, addresses],
  ['campaign', campaignRoutes, underCampaigns],
])('every page of the %s entry has an example', (_, routes, shown) => {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [...routes, { path: '/:other(.*)', redirect: '/' }],
  })
  // A match through an alias has its own record, so it counts for the original.
  const reached = shown.flatMap(address => router.resolve(address).matched).map(record => record.aliasOf ?? record)
  const lazyPages = router.getRoutes().filter(({ components, aliasOf, redirect }) => {
    const page = components?.default
    return typeof page === 'function' && !aliasOf && !redirect
  })
  expect(lazyPages.filter(record => !reached.includes(record)).map(({ path }) => path)).toEqual([])
})
