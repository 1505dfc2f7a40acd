import { spawn, type ChildProcess } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'

interface Counts {
  passed: number
  failed: number
}

interface Step {
  name: string
  command: string
  /** What the step's runner counted. A step without it is one test. */
  count?: () => Counts
}

const unitReport = '.cache/tests/unit.json'
const browserReport = '.cache/tests/browser.json'

/** All that a change must pass, in this order. */
const steps: Step[] = [
  { name: 'Format', command: 'prettier --check --cache .' },
  { name: 'Types', command: 'vue-tsc --noEmit' },
  { name: 'Lint', command: 'eslint . --max-warnings 0 --cache --cache-location .cache/eslint/' },
  {
    name: 'Unit tests',
    command: `vitest run --reporter default --reporter json --outputFile.json ${unitReport}`,
    count() {
      const { numPassedTests = 0, numFailedTests = 0 }: Record<string, number> = read(unitReport)
      return { passed: numPassedTests, failed: numFailedTests }
    },
  },
  { name: 'Build, and the weight of first views', command: 'npm run build && tsx scripts/first-views.ts' },
  {
    name: 'Browser tests against the build',
    command: `PLAYWRIGHT_JSON_OUTPUT_FILE=${browserReport} playwright test --add-reporter json`,
    count() {
      const { expected = 0, flaky = 0, unexpected = 0 }: Record<string, number> = read(browserReport).stats ?? {}
      return { passed: expected + flaky, failed: unexpected }
    },
  },
]

const read = (report: string) => (existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {})

// The types of all pages at once outgrow the heap that Node takes on a small machine.
process.env.NODE_OPTIONS = `--max-old-space-size=4096 ${process.env.NODE_OPTIONS ?? ''}`

let running: ChildProcess | undefined

function succeeds(command: string): Promise<boolean> {
  // A process group of its own lets an interrupted run end all that the command has started.
  const child = (running = spawn(command, { shell: true, detached: true, stdio: ['ignore', 'inherit', 'inherit'] }))
  return new Promise(resolve => child.on('exit', code => resolve(code === 0)))
}

for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => {
    // The test runner closes its browsers and its server only on this one.
    if (running?.pid) process.kill(-running.pid, 'SIGINT')
    running?.on('exit', () => process.exit(1))
  })
}

// An earlier build must not be tested in place of one that fails.
for (const stale of ['.cache/tests', 'dist']) rmSync(stale, { recursive: true, force: true })
const total: Counts = { passed: 0, failed: 0 }

for (const { name, command, count } of steps) {
  console.log(`\n${name}`)
  const isFine = await succeeds(command)
  const { passed, failed } = count?.() ?? { passed: Number(isFine), failed: 0 }
  total.passed += passed
  // A runner can fail without a failed test, for one when it can't start.
  total.failed += isFine ? failed : Math.max(failed, 1)
}

console.log(`\n${total.passed} passed, ${total.failed} failed`)
process.exitCode = total.failed ? 1 : 0
