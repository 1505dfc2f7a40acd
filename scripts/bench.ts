/*
 * Measures pages of the build and prints a table for each group of rows beside its goals. The
 * words of the command line choose the rows; if a chosen group is judged against the plain page,
 * that page is timed first. Then each group runs, its figures are reduced to medians and compared
 * with the goals, and the phone is closed at the end.
 */
import { parseArgs } from 'node:util'
import { firstView, growth, pageChange, scrolling, type Figures } from './bench/measures.ts'
import { packagedArticle } from './bench/offline-article.ts'
import { mainPages, plainPage, venue, type BenchPage } from './bench/pages.ts'
import { close } from './bench/phone.ts'

// How the build feels on a cheap phone: medians of several runs, each with an empty cache.
// `npm run bench -- home feed --runs 7` measures only the rows with one of these words in their name.
const { positionals: words, values: options } = parseArgs({
  allowPositionals: true,
  options: { runs: { type: 'string' } },
})

type Rows = Record<string, () => Promise<Figures>>

/**
 * Rows that share goals and a number of runs. The keys of "goals" must be names of figures that
 * the rows give, or "times plain", which is worked out later.
 */
interface Table {
  rows: Rows
  /** The most that a figure may be */
  goals: Figures
  /** Times vary from run to run, counts don't. */
  runs: number
}

const ownText = 'own text ms'
const timesPlain = 'times plain'
const plain = 'plain page'

/**
 * Wraps each page in a function, so that building the tables measures nothing yet.
 */
const firstViews = (pages: Record<string, BenchPage>): Rows =>
  Object.fromEntries(Object.entries(pages).map(([name, page]) => [name, () => firstView(page)]))

const tables: Table[] = [
  {
    rows: firstViews({
      ...mainPages,
      'content: 200 pictures': { address: '/details-article/304', text: '第1站' },
      'activities: venue': venue,
    }),
    goals: { 'code KB': 150, [timesPlain]: 3, 'blocked ms': 200 },
    runs: 3,
  },
  { rows: { 'offline article': packagedArticle }, goals: { 'code KB': 60, [timesPlain]: 1.7 }, runs: 5 },
  {
    rows: {
      'change: login to not found': () => pageChange('/login', '/404'),
      'change: model back to home': () => pageChange('/vehicle-details/1022', '/home'),
    },
    goals: { 'page change ms': 100 },
    runs: 3,
  },
  {
    rows: {
      'scroll: feed of 1,000 cards': () => scrolling({ address: '/pieces/feed', text: '第1篇' }),
      'scroll: venue of 200 pictures': () => scrolling(venue),
      'scroll: waterfall of 500 goods': () =>
        scrolling({ address: '/mall/shop-information?shopId=899', text: '人付款' }),
      'scroll: 8 models compared': () =>
        scrolling({
          address: '/compare-car?carId=101000_102100_103200_104300_105400_106500_107600_108700',
          text: '厂商指导价',
        }),
    },
    goals: { 'long frames': 0 },
    runs: 1,
  },
  {
    rows: { 'growth: 50 pages of all areas': () => growth(Object.values(mainPages)) },
    goals: { 'more elements': 0, 'more listeners': 0, 'more intervals': 0 },
    runs: 1,
  },
]

/**
 * Sorts the given array in place. For an even number of values it takes the upper of the middle
 * two: 10, 20, 30 and 40 give 30.
 */
const median = (values: number[]) => Math.round(values.sort((one, other) => one - other)[Math.floor(values.length / 2)])

/** The rows take turns, so that a busy moment of the machine doesn't fall on all runs of one row. */
async function medians(rows: Rows, runs: number): Promise<Record<string, Figures>> {
  // The map keeps the order of the rows, which is also the order of their turns.
  const results = new Map(Object.keys(rows).map((name): [string, Figures[]] => [name, []]))
  for (let run = 0; run < runs; run++) for (const [name, figures] of results) figures.push(await rows[name]())
  // The figures' names are taken from the first run, so each run of a row has to give the same
  // ones.
  const medianOf = (all: Figures[]) =>
    Object.fromEntries(Object.keys(all[0]).map(figure => [figure, median(all.map(figures => figures[figure]))]))
  return Object.fromEntries([...results].map(([name, all]) => [name, medianOf(all)]))
}

/**
 * Without words every row is asked for. With several, one match is enough, and tables left without
 * rows drop out.
 */
const isAsked = (name: string) => !words.length || words.some(word => name.includes(word))
const asked = tables
  .map(table => ({ ...table, rows: Object.fromEntries(Object.entries(table.rows).filter(([name]) => isAsked(name))) }))
  .filter(({ rows }) => Object.keys(rows).length)

async function plainTime() {
  const measured = await medians({ [plain]: () => firstView(plainPage) }, 5)
  console.log(`The plain page of two buttons shows its text after ${measured[plain][ownText]} ms.`)
  return measured[plain][ownText]
}

/**
 * Measured once and before the tables, since judged divides by it. When no chosen table has this
 * goal, the time is spared and the ratio is left out.
 */
const yardstick = asked.some(({ goals }) => timesPlain in goals) ? await plainTime() : undefined

/**
 * With a plain page of 200 ms, an own text after 340 ms gives 1.7 and just reaches a goal of 1.7.
 * The ratio is rounded to two places before it is compared. A goal whose figure is missing counts
 * as not reached.
 */
function judged(figures: Figures, goals: Figures) {
  const ratio = yardstick && ownText in figures && { [timesPlain]: Number((figures[ownText] / yardstick).toFixed(2)) }
  const all: Figures = { ...figures, ...ratio }
  return { ...all, reached: Object.entries(goals).every(([figure, most]) => all[figure] <= most) }
}

for (const { rows, goals, runs } of asked) {
  // "--runs" replaces the number of runs of every chosen table, but not the five of the plain
  // page.
  const measured = Object.entries(await medians(rows, Number(options.runs ?? runs)))
  console.table({
    ...Object.fromEntries(measured.map(([name, figures]) => [name, judged(figures, goals)])),
    'goal: at most': goals,
  })
}
await close()
