import { keepPlace, soundShape } from './pictures'

const amountOf = (length: string | null) => Number(/^([\d.]+)(?:px|pt)?$/.exec(length ?? '')?.[1])

/** The shape that a picture's or video's width and height give, by its styles or else its attributes. */
export const writtenShape = (shown: HTMLElement) =>
  soundShape(amountOf(shown.style.width), amountOf(shown.style.height)) ??
  soundShape(amountOf(shown.getAttribute('width')), amountOf(shown.getAttribute('height')))

/**
 * Pictures and videos come with sizes for a desktop page. Here they are as wide as written, but not wider than the text,
 * and their height follows. A width that was dropped as too large counts as that of the text.
 */
export function fitToPage(shown: HTMLElement, shape: number | undefined) {
  const { style } = shown
  const width = parseFloat(style.width || shown.getAttribute('width') || '')
  const height = style.height || shown.getAttribute('height')
  style.height = ''
  shown.removeAttribute('height')

  if (shape) {
    if (!width) shown.setAttribute('width', '100%')
    if ('aspectRatio' in style) style.aspectRatio = String(1 / shape)
    else keepPlace(shown, shape, width ? width / 100 : undefined)
  } else if (height && !width) {
    style.maxHeight = height.replace(/\d$/, '$&px')
  }
}

/** How many letters a Roman numeral has for each decimal digit: 8 is "VIII". */
const romanLetters = [0, 1, 2, 3, 2, 1, 2, 3, 4, 2]
const lettersOf = (number: number) => [...String(number)].reduce((sum, digit) => sum + romanLetters[Number(digit)], 0)

/** The style sheet leaves room for one digit beside a list. Longer numbers would be cut off at the edge of the text. */
export function makeRoomForNumbers(list: HTMLOListElement) {
  const isRoman = list.style.listStyleType.endsWith('roman')
  let number = list.start - 1
  let longest = 1
  for (const item of list.children) {
    number = (item instanceof HTMLLIElement && item.value) || number + 1
    longest = Math.max(longest, isRoman ? lettersOf(number) : String(number).length)
  }
  if (longest > 1) list.style.paddingLeft = `${0.7 + longest * (isRoman ? 0.5 : 0.6)}em`
}
