/** The style properties that markup may set, each with its largest length in px. */
export type StyleRules = [properties: RegExp, longest: number][]

export const markStyles: StyleRules = [
  [/^(color|background|background-color|font-style|text-decoration(-line|-color)?)$/, 0],
  [/^font-weight$/, Infinity],
]

export const layoutStyles: StyleRules = [
  ...markStyles,
  [/^(display|text-align|vertical-align|white-space|word-break|list-style(-type)?|box-sizing)$/, 0],
  [/^(border-collapse|table-layout|align-items|justify-content|flex-direction|flex-wrap)$/, 0],
  [/^(font-size|letter-spacing|text-indent|flex|border-radius)$/, 64],
  [/^(margin|padding|border)(-top|-right|-bottom|-left)?(-width|-style|-color)?$/, 64],
  [/^line-height$/, 100],
  [/^(width|height)$/, 1000],
]

/** Roughly; a number without a unit and a percentage are taken as multiples of the type size. */
const pixelsPer: Record<string, number> = { px: 1, pt: 1.33, em: 16, rem: 100, '%': 0.16, '': 16 }
const colours = /#[\da-f]{3,8}\b|(?:rgb|hsl)a?\([\d\s.,%/]*\)/g

/** Keywords and lengths from 0 to the limit. So no negative length, no `url()`, no `calc()`. */
function isHarmless(word: string, longest: number) {
  if (/^[a-z-]*$/.test(word)) return true
  const [, amount, unit = ''] = /^([\d.]+)(px|pt|r?em|%)?$/.exec(word) ?? []
  return Number(amount) * pixelsPer[unit] <= longest
}

/** The declarations of a `style` attribute that the rules allow. */
export const allowedStyle = (style: string, rules: StyleRules) =>
  style
    .toLowerCase()
    .split(';')
    .map(declaration => declaration.replace('!important', '').trim())
    .filter(declaration => {
      const [property, value, ...more] = declaration.split(':')
      const rule = rules.find(([properties]) => properties.test(property.trim()))
      if (!rule || !value || more.length) return false
      const words = value.replace(colours, ' ').split(/\s/)
      return words.every(word => isHarmless(word, rule[1]))
    })
    .join('; ')
