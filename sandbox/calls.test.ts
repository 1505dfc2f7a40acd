/*
 * Builds the page of server calls from the patterns that the sandbox answers and compares it with
 * the saved document, then checks that each call named in the program has an answer. Both tests
 * read the program as plain text, without running it.
 */
import { expect, test } from 'vitest'
import { pathByName } from '@/frame/server'
import { answered } from './server.ts'

/**
 * Tests are left out, so a call that only a test names doesn't count as used.
 */
const sources: Record<string, string> = import.meta.glob(['../{src,offline}/**/*.{ts,vue}', '!**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
})
const source = Object.values(sources).join('\n')

/**
 * Part of the compared text: a changed word here fails the test until the document is made again.
 */
const intro = `# Server calls

Every call that the pages make, by the setting that names its server. \`npm run calls\` makes this page from the stand-ins; a test fails when it is out of date.

- ● marks a path that we made of the call's name. Where the server has another, write it behind the name in the program: \`'fetchModelStory carport/goods/story'\`. The stand-ins, the phone among them, and this page follow; browser tests that watch the call name its path too.
- The first word of the name decides the method: fetch, list, get, check, view, search and resolve are GET with a query, any other is POST with JSON. Where the server has the other method, say so in the program: \`callByName('fetchModelStory', { modelId }, { method: 'post' })\`. The stand-in is then \`'POST web/fetchModelStory'\`, and finds in \`body\` what was in \`query\`.
- The stand-in shows what a call is sent and what it answers: \`{ code, msg, data }\`, where code 0 is success, from the system's own servers.
`

/** How the stand-ins write the addresses of each server, and what of it isn't part of the path. */
const servers: [server: string, start: RegExp][] = [
  // The others are the stand-in app's calls, pictures and outside pages.
  ['`mainApi`', /^(?!campaign|sign-up\/|resource\/|app\/|stand-in\/|\/(?!transaction\/))/],
  ['`campaignApi`', /^campaign\//],
  ['`campaignMallApi`', /^campaign-mall\//],
  ['`campaignSignUpApi`', /^sign-up\//],
  ['`resourceBase`', /^resource\//],
  ['`behaviourLog`', /^\/behaviour-log\//],
  ['`inspectionOrigin`', /^\/(?=proc-open\/)/],
  ['`playletPayHost`', /^\/playlet-service\//],
  ['Object storage, at the address that `fetchOssStsCredentials` answers', /^\/storage\//],
]

/**
 * Such a path was made of the call's name, so `isCalled` can look for that name in quotes in the
 * source.
 */
const isOurs = (path: string) => path.startsWith('web/')

/** The stand-ins also answer pieces that no page shows. */
const isCalled = (path: string) => !isOurs(path) || source.includes(`'${path.replace('web/', '')}'`)

const rowsOf = (start: RegExp) =>
  answered
    .map(({ pattern, files }) => ({ method: pattern.split(' ')[0], address: pattern.split(' ')[1], files }))
    .filter(({ address }) => start.test(address) && isCalled(address.replace(start, '')))
    .map(({ method, address, files }) => {
      // Cuts what `start` matched: "campaign/x" becomes "x". The pattern of `mainApi` matches no
      // characters, so its paths stay whole.
      const path = address.replace(start, '')
      // "./areas/used/reports.ts" is shown as "used/reports.ts" and links to
      // "../sandbox/areas/used/reports.ts".
      const links = files.map(file => `[${file.replace('./areas/', '')}](../sandbox/${file.slice(2)})`)
      return `| ${isOurs(path) ? '●' : ''} | ${method} | ${path} | ${links.join(', ')} |`
    })
    .sort()

test('the list of server calls is up to date', async () => {
  const tables = servers.map(([server, start]) =>
    [`## ${server}\n`, '| | method | path | stand-in |', '| --- | --- | --- | --- |', ...rowsOf(start), ''].join('\n'),
  )
  // The rows are sorted, so moving a handler within its file doesn't change the document.
  await expect([intro, ...tables].join('\n')).toMatchFileSnapshot('../docs/calls.md')
})

test('every call by name has a stand-in, and so a place in the list', () => {
  // Finds only names written in single quotes right behind the bracket, on the next line too.
  const paths = [...source.matchAll(/\bcallByName\(\s*'([^']+)'/g)].map(([, call]) => pathByName(call))
  // Without this, a pattern that finds nothing would let the next check pass on an empty list.
  expect(paths.length).toBeGreaterThan(100)
  // `endsWith` skips the method in front of the path, so a wrong method isn't noticed here.
  // Comparing with an empty list makes a failure name the paths.
  expect(paths.filter(path => !answered.some(({ pattern }) => pattern.endsWith(path)))).toEqual([])
})
