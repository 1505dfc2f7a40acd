import { join } from 'node:path'
import { runnerImport } from 'vite'

export type StandInServers = typeof import('./server.ts')

export const serversModule = join(import.meta.dirname, 'server.ts')

/** Loads the stand-in servers with all areas' files where no development server does it. */
export async function loadServers() {
  const alias = { '@': join(import.meta.dirname, '../src'), '@sandbox': import.meta.dirname }
  return (await runnerImport<StandInServers>(serversModule, { resolve: { alias } })).module
}
