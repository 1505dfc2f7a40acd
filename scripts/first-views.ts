import { readFileSync } from 'node:fs'
import { firstViewsReport, type FirstView } from '../build/first-views.ts'

/** In KB. A map's script comes from outside and isn't counted; pages that start with a chart have no limit. */
const limitOf = ({ page, hasChart }: FirstView) =>
  hasChart ? Infinity : page === 'src/vehicles/pages/home.vue' ? 105 : 150

const views: FirstView[] = JSON.parse(readFileSync(firstViewsReport, 'utf8'))
views.sort((one, other) => other.weight - one.weight)

const isTooHeavy = (view: FirstView) => view.weight > limitOf(view)
const shown = views.filter((view, place) => place < 8 || limitOf(view) < 150 || isTooHeavy(view))

console.log(`The heaviest first views of ${views.length} pages, as compressed code:`)
for (const view of shown)
  console.log(
    `${view.weight.toFixed(1).padStart(7)} KB  ${view.page}${isTooHeavy(view) ? `  over its ${limitOf(view)} KB` : ''}`,
  )
process.exitCode = views.length && !views.some(isTooHeavy) ? 0 : 1
