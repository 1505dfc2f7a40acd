import { element } from '../element'
import { part } from './view'

const list = part('.calls ol')

// Beside the phone there is room for it, over the phone there is not.
part('.calls').toggleAttribute('open', matchMedia('(min-width: 800px)').matches)

/** Lists what a page sent, newest first. */
export function listCall(operation: string, values: unknown[]) {
  const texts = values.map(value => element('code', { textContent: JSON.stringify(value) }))
  list.prepend(element('li', {}, operation, ...texts))
}
