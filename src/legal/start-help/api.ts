/*
 * Loads the phone systems and their tutorials from one shared configuration. Its `os` lists the
 * systems, and a system's key is also the name of the entry that holds its steps. Both loaders go
 * through `loadConfig`, so either may be called first.
 */
import { callByName, envelopeOf, read } from '@/frame/server'
import { handOver } from '@/frame/page'

const kept = handOver('models', read.record)

/** Servers put `conf` into the answer's body or into its `data`. */
async function fetchStartHelpConfig() {
  const body = read.record(await envelopeOf(callByName('fetchStartHelpConfig')))
  // `data` is consulted only if the body's `conf` is null or missing; an empty object there
  // already counts as found.
  const conf = read.record(body.conf ?? read.record(body.data).conf)
  // An empty configuration isn't kept, so a later call can ask the server again.
  if (Object.keys(conf).length) kept.give(conf)
  return conf
}

/** Fetched once while the web view lives. */
const loadConfig = async () => kept.peek() ?? fetchStartHelpConfig()

export async function loadPhoneSystems() {
  const systems = read
    .list((await loadConfig()).os, read.record)
    .map(({ key, image }) => ({ key: read.text(key), image: read.text(image) }))
  return read.nonEmpty(systems)
}

export async function loadTutorial(systemKey: string) {
  // With the key `oppo` this reads `conf.oppo.content`.
  const { content } = read.record((await loadConfig())[systemKey])
  const steps = read
    .list(content, read.record)
    .map(({ title, image }) => ({ title: read.text(title), image: read.text(image) }))
  return read.nonEmpty(steps)
}
