/*
 * Hands pagesIn a route table as plain text and pins which ways of writing a route its patterns
 * can read.
 */
import { expect, test } from 'vitest'
import { pagesIn } from './first-page.ts'

test('a route table tells which module stands behind which address', () => {
  const table = `const notFound = () => import('./NotFound.vue')
  const routes = [
    { path: '/404', component: notFound },
    { path: '/used-home', name: 'used-home', component: () => import('./pages/used-home.vue') },
    {
      path: '/posts/:id',
      component: () => import('./pages/posts.vue'),
    },
    { path: '/rules', component: fixedDocument(() => import('./texts/rules.txt?raw'), { title: '规则' }) },
  ]`
  // '/posts/:id' is cut before its parameter, notFound is looked up at its const, and an import
  // wrapped in fixedDocument still counts.
  expect(pagesIn(table)).toEqual([
    { path: '/404', source: './NotFound.vue' },
    { path: '/used-home', source: './pages/used-home.vue' },
    { path: '/posts', source: './pages/posts.vue' },
    { path: '/rules', source: './texts/rules.txt?raw' },
  ])
})
