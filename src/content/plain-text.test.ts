/*
 * Checks how plain text is cut into text, link and topic pieces.
 */
import { expect, test } from 'vitest'
import { readPlainText } from './plain-text'

// One topic marks one occurrence, in the topic's own spelling: "#ROAD trip#" becomes "#road
// Trip#", and the second mention stays text.
test.each([
  ['一路向北', [], [{ kind: 'text', text: '一路向北' }]],
  [
    '看HTTP://A.velorn.example/x_y 吧',
    [],
    [
      { kind: 'text', text: '看' },
      { kind: 'link', address: 'HTTP://A.velorn.example/x' },
      { kind: 'text', text: '_y 吧' },
    ],
  ],
  [
    '今天#ROAD trip#，明天#road trip#',
    [{ id: '7', shortContent: 'road Trip' }],
    [
      { kind: 'text', text: '今天' },
      { kind: 'topic', text: '#road Trip#', id: '7' },
      { kind: 'text', text: '，明天#road trip#' },
    ],
  ],
])('%s', (text, topics, pieces) => expect(readPlainText(text, topics)).toEqual(pieces))
