/*
 * Compiles each template twice with the transform, once spread over lines and once on a single
 * line, and expects the same render code.
 */
import { expect, test } from 'vitest'
import { compileTemplate } from 'vue/compiler-sfc'
import { dropBlanksAtTags } from './template-blanks.ts'

const compiled = (source: string) =>
  compileTemplate({ source, id: 'page', filename: 'page.vue', compilerOptions: { nodeTransforms: [dropBlanksAtTags] } })
    .code

// In the second row the blank between brand and model stays, since neither of its neighbours is a
// tag.
test.each([
  ['<p>\n  收到\n  <b>{{ count }}</b>\n  个\n</p>', '<p>收到<b>{{ count }}</b>个</p>'],
  ['<p>\n  {{ brand }}\n  {{ model }}\n  <i />\n</p>', '<p>{{ brand }} {{ model }}<i /></p>'],
  ['<template v-if="days">\n  <b>3</b>\n  天\n</template>', '<template v-if="days"><b>3</b>天</template>'],
  ['<slot>\n  {{ count }}\n  <i />\n</slot>', '<slot>{{ count }}<i /></slot>'],
])('line breaks in %j add no blanks at tags', (formatted, plain) => {
  expect(compiled(formatted)).toBe(compiled(plain))
})
