// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { sanitise, sanitiseInParts, sanitiseToNodes, type MarkupProfile } from './sanitise'

// Each row pairs a profile and its markup with the exact string expected back. Limits show in the
// `hr`: height 200 stays under 2000, width 99999 doesn't, and border and size exceed 64. The 800
// by 400 picture has the shape 400 / 800 = 0.5, written as the ratio 1 / 0.5 = 2. The one of
// 1600px keeps that ratio though its width is dropped, because the shape is read before the
// filters run. A height without a width becomes `max-height`, with "px" added only after a digit.
test.each<[profile: MarkupProfile, markup: string, safe: string]>([
  [
    'article',
    '<p class="zorbel-paragraph" data="1" data-id="5" data-v-5e1f="">text</p>',
    '<p class="zorbel-paragraph" data="1" data-id="5">text</p>',
  ],
  ['article', '<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['article', '<img src="x" data-desc="Note: the lake">', '<img src="x" data-desc="Note: the lake">'],
  ['article', '<a href="javascript:alert(1)">tap</a>', '<a>tap</a>'],
  ['article', '<a href="norvala://home">app</a>', '<a href="norvala://home">app</a>'],
  [
    'article',
    '<a href="index.html#/order/1?payBox=1&to&#10;ken=own">a</a>',
    '<a href="index.html#/order/1?payBox=1">a</a>',
  ],
  ['document', '<a href="/privacy">rules</a>', `<a href="${location.origin}/privacy">rules</a>`],
  [
    'article',
    '<a href="https://shop.host" target="w">shop</a>',
    '<a href="https://shop.host" target="w" rel="noopener noreferrer">shop</a>',
  ],
  [
    'article',
    '<p style="position: fixed; top: 0; color: red">over the page</p>',
    '<p style="color: red">over the page</p>',
  ],
  ['article', '<a class="toast toast--loading zorbel-link-mes">a</a>', '<a class="zorbel-link-mes">a</a>'],
  ['article', '<a style="margin: 0 -900px; transform: scale(200); width: 9999px; padding: 1e3px">a</a>', '<a>a</a>'],
  ['article', '<p style="font-size: calc(9px * 99); background: url(/seen); height: 100vh">a</p>', '<p>a</p>'],
  ['article', '<hr width="99999" height="200" border="999" size="99999">', '<hr height="200">'],
  ['article', '<img width="800" height="400">', '<img width="800" style="aspect-ratio: 2;">'],
  ['article', '<img style="width: 1600px; height: 800px">', '<img style="aspect-ratio: 2;" width="100%">'],
  [
    'article',
    '<img height="20"><img style="height: 1em">',
    '<img style="max-height: 20px;"><img style="max-height: 1em;">',
  ],
  ['article', '<p id="wx"></p><a name="title">a</a>', '<p data-place="wx"></p><a data-place="title">a</a>'],
  ['article', '<p id="id_XNTgwMzE2NA"></p>', '<p id="id_XNTgwMzE2NA" data-place="id_XNTgwMzE2NA"></p>'],
  ['article', '<img src="zorbixs://host/a.jpg">', '<img src="zorbixs://host/a.jpg">'],
  [
    'document',
    '<p style="text-indent: 2em; margin: 8px auto; border: 1px solid rgb(0, 0, 0); font-weight: 700">a</p>',
    '<p style="text-indent: 2em; margin: 8px auto; border: 1px solid rgb(0, 0, 0); font-weight: 700">a</p>',
  ],
  [
    'document',
    '<u class="issues-link" data-url="https://host/a">a</u><u data-url="javascript:alert(1)">b</u>',
    '<u class="issues-link" data-url="https://host/a">a</u><u>b</u>',
  ],
  [
    'title',
    '<b class="toast short-topic" style="font-size: 60px; color: #f00">a</b>',
    '<b class="short-topic" style="color: #f00">a</b>',
  ],
  ['article', '<script>alert(1)</script><iframe src="https://host"></iframe><form><input></form>text', 'text'],
  ['document', '<h2 id="app">notice</h2><p data-id="1">text</p>', '<h2 data-place="app">notice</h2><p>text</p>'],
  [
    'document',
    '<ol type="a" start="3"><li value="7">a</li></ol><center><del>100</del>80</center>',
    '<ol type="a" start="3" style="list-style-type: lower-alpha;"><li value="7">a</li></ol><center><del>100</del>80</center>',
  ],
  ['document', '<video src="/a.mp4" autoplay></video>', '<video src="/a.mp4" controls=""></video>'],
  ['title', '<div>a <em>b</em><img src="x"></div>', 'a <em>b</em>'],
  ['title', '1 < 2 & 3', '1 &lt; 2 &amp; 3'],
])('%s: %s', (profile, markup, safe) => {
  // Compares text, not nodes, so the order of attributes counts too. A style set through the
  // element's `style` object ends in a semicolon, while one written back as an attribute keeps the
  // filter's own text.
  expect(sanitise(markup, profile)).toBe(safe)
})

// The cut comes before the cleaning: four elements in twos make two parts, and the script uses up
// a place in the second, which is left with the picture alone.
test('a long text comes in parts, each as clean as the whole', () => {
  const markup = '<p>1</p><p onclick="alert(1)">2</p><script>alert(1)</script><img src="x" onerror="alert(1)">'
  // Each element becomes its tag name followed by its attribute names, so a surviving `onclick` or
  // `onerror` would show as an extra entry.
  const parts = [...sanitiseInParts(markup, 'article', 2)].map(part =>
    [...part.children].map(element => [element.localName, ...element.getAttributeNames()]),
  )
  expect(parts).toEqual([[['p'], ['p']], [['img', 'src']]])
})

// Room is 0.7em plus 0.6em a digit, or 0.5em a Roman letter: "10" gives 0.7 + 2 × 0.6 = 1.9, "100"
// gives 2.5, and "VIII", longer than any other up to 8, gives 0.7 + 4 × 0.5 = 2.7. One digit sets
// no padding, hence the empty string.
test.each([
  ['9 items', '<ol>', 9, ''],
  ['10 items', '<ol>', 10, '1.9em'],
  ['the items 98 to 100', '<ol start="98">', 3, '2.5em'],
  ['"I" to "VIII"', '<ol type="I">', 8, '2.7em'],
])('a list of %s has room for its longest number', (_, list, items, room) => {
  // The list is left unclosed; the parser closes it at the end of the text.
  const [shown] = sanitiseToNodes(list + '<li>a</li>'.repeat(items), 'document').children
  expect(shown).toHaveProperty('style.paddingLeft', room)
})
