/*
 * Checks how register puts the files' calls together and finds who answers one. The tests pass
 * small made-up files, look a call up through handlerOf and compare the answer, covering double
 * definitions, precedence between patterns, and calls by name.
 */
import { expect, test } from 'vitest'
import { pathByName } from '@/frame/server'
import { register } from './registry.ts'

/**
 * Has no params, because handlerOf adds those it read from the path.
 */
const ask = { query: {}, body: {}, headers: {}, token: '', visitor: {} }

// The names after the colon don't count: ":id" and ":key" share one entry, so the second owner is
// refused.
test('a call that two files define is an error that names both', () => {
  const files = { 'a.ts': { calls: { 'GET goods/:id': () => 1 } }, 'b.ts': { calls: { 'GET goods/:key': () => 2 } } }
  expect(() => register(files)).toThrow(/a\.ts.*b\.ts/)
})

// "goods/8" is first offered to the shared handler, whose undefined lets the owner answer.
// "goods/8/a.png" has one segment too many for ":id" and falls to the open end.
test.each([
  ['GET goods/new', 'written'],
  ['GET goods/7', 'shared'],
  ['GET goods/8', 'owner 8'],
  ['GET goods/8/a.png', '8/a.png'],
  ['POST goods/8', undefined],
])('%s is answered with %s', async (called, answer) => {
  const { handlerOf } = register({
    'a.ts': {
      calls: { 'GET goods/*': ({ params }) => params.rest, 'GET goods/:id': ({ params }) => `owner ${params.id}` },
    },
    'b.ts': {
      calls: { 'GET goods/new': () => 'written' },
      sharedCalls: { 'GET goods/:id': ({ params }) => (params.id === '7' ? 'shared' : undefined) },
    },
  })
  expect(await handlerOf(called)?.(ask)).toBe(answer)
})

test('a call by name is answered where the program sends it, also at a path of the server, and to the phone', async () => {
  const files = { 'a.ts': { calls: { 'GET web/fetchStory': () => 'story', 'GET goods/:id': () => 'goods' } } }
  const answerTo = (call: string, paths = {}) => register(files, paths).handlerOf(`GET ${pathByName(call)}`)?.(ask)
  expect(await answerTo('fetchStory')).toBe('story')
  expect(await answerTo('fetchStory goods/story', { fetchStory: 'goods/story' })).toBe('story')
  expect(await answerTo('fetchStory', { fetchStory: 'goods/story' })).toBe('story')
})
