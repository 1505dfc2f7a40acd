/*
 * Draws the small pictures of the mall pages as SVG and answers requests for them. The map from
 * path to markup is filled once when the module loads, through helpers that wrap a named line
 * drawing, and the calls are derived from that map, so a new picture needs only a new entry.
 */
import { drawings, type IconName } from '../../../src/frame/ui/icons.ts'
import { send, type Area } from '../../call.ts'
import { svg } from '../../drawings/svg.ts'

const icon = (name: IconName, colour = '#d62a23') =>
  svg(
    24,
    24,
    `<path d="${drawings[name]}" fill="none" stroke="${colour}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

/**
 * The shop icon is itself a complete 24 by 24 svg; moving it by 8 centres it on the tile, since 8
 * + 24 + 8 = 40.
 */
const platform = (colour: string) =>
  svg(
    40,
    40,
    `<rect width="40" height="40" fill="${colour}"/><g transform="translate(8 8)">${icon('shop', '#fff')}</g>`,
  )

const pictures: Record<string, string> = {
  'mall/subsidy-tag.png': svg(
    96,
    26,
    '<rect width="96" height="26" rx="5" fill="#d62a23"/><text x="8" y="20" font-size="20" font-weight="700" fill="#fff">年货补贴</text>',
  ),
  'assets/tb-icon.png': platform('#e8730c'),
  'assets/jd-icon.png': platform('#d62a23'),
  '2022/01/zorbel-icon1.png': icon('medal'),
  '2022/01/zorbel-icon2.png': icon('shield'),
  '2022/01/zorbel-icon3.png': icon('gift'),
  '2022/01/zorbel-icon4.png': icon('clock'),
  '2022/05/pay-icon.png': icon('wallet'),
  '2022/05/exclusive-customer.png': icon('headset'),
  '2022/05/balance-payment.png': icon('order'),
  '2022/05/pick-car-icon.png': icon('shop'),
  '2022/05/service-icon.png': icon('headset', '#4e5562'),
  '2022/05/collection-icon.png': icon('star-filled', '#4e5562'),
}

/**
 * The addresses end in .png while the body is SVG markup, so the type has to be stated with the
 * answer.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(pictures).map(([path, drawing]) => [
    `GET /static/img/${path}`,
    () => send(drawing, { type: 'image/svg+xml' }),
  ]),
)
