/*
 * Mounts the component with each set of props and compares the text it draws, including which
 * parts are small.
 */
import { expect, test } from 'vitest'
import { createApp } from 'vue'
import Price from './Price.vue'

// What is drawn smaller stands in brackets.
test.each([
  [{ cents: 6990 }, '(¥)69(.90)'],
  [{ cents: -6990, short: true }, '-(¥)69(.9)'],
  [{ amount: '9800-12800', sign: '￥' }, '(￥)9800-12800'],
  [{ text: '200能量+¥9.90' }, '200(能量+¥)9(.90)'],
  [{ text: '￥**' }, '(￥)**'],
  [{ text: '暂无报价' }, '暂无报价'],
])('%o shows as %s', (props, shown) => {
  const place = document.createElement('div')
  createApp(Price, props).mount(place)
  // Puts the size into the text, which `textContent` alone would lose: 6990 cents draw 69 at full
  // size between two small parts.
  place.querySelectorAll('small').forEach(small => small.replaceWith(`(${small.textContent})`))
  expect(place.textContent).toBe(shown)
})
