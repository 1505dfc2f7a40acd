/*
 * Runs the small forms beside the built-in methods on the same input and expects equal results.
 */
import { expect, test } from 'vitest'
import { polyfills } from './polyfills'

/**
 * Taken from the table, not from the prototypes, where a form is installed only if the name is
 * missing.
 */
const forms = Object.assign({}, ...polyfills.map(([, members]) => members))
const isEven = (value: number) => value % 2 === 0

test.each<[name: string, of: unknown, ...values: unknown[]]>([
  [
    'fromEntries',
    Object,
    [
      ['a', 1],
      ['b', 2],
    ],
  ],
  ['fromEntries', Object, new Map([['a', 1]])],
  ['hasOwn', Object, { a: undefined }, 'a'],
  ['hasOwn', Object, {}, 'toString'],
  ['at', [1, 2, 3], -1],
  ['at', [1, 2, 3], 5],
  ['flat', [1, [2, [3, [4]]]]],
  ['flat', [1, [2, [3, [4]]]], 2],
  ['flat', [[], [[]]], Infinity],
  ['flatMap', [1, 2], (value: number, index: number) => [value, [index]]],
  ['findLast', [1, 2, 4, 5], isEven],
  ['findLast', [1], isEven],
  ['replaceAll', 'a.b.c', '.', '$&-'],
  ['replaceAll', 'a1b22', /\d/g, (digit: string) => `<${digit}>`],
])('%s of %j does what newer browsers do (%j)', (name, of, ...values) => {
  // `Reflect.get` refuses a primitive, so a string is wrapped first.
  const native = Reflect.get(Object(of), name)
  expect(forms[name].apply(of, values)).toEqual(native.apply(of, values))
})

test('matchAll finds every match with its groups and place, empty ones too', () => {
  for (const [text, pattern] of [
    ['a1b22', /([a-z])(\d+)/g],
    ['ab', /x*/g],
  ] as const) {
    expect([...forms.matchAll.call(text, pattern)]).toEqual([...text.matchAll(pattern)])
  }
})
