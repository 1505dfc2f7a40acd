/*
 * Gathers the drawings as SVG source text in one module, so that a single dynamic import brings
 * them all.
 */
import comment from './comment.svg?raw'
import cone from './cone.svg?raw'
import offline from './offline.svg?raw'
import order from './order.svg?raw'
import road from './road.svg?raw'
import search from './search.svg?raw'

export const drawings = { comment, cone, offline, order, road, search }
