import { safeAddress } from '../address'
import { answerOf, callByName, read } from '../server'
import { readStored, store } from '../session'

const key = 'downloadApk'

/** Leaves the address of an Android package to the launcher; `channelName` is what it was looked up for. */
export const keepPackage = (path: string, channelName: string) => store(sessionStorage, key, { path, channelName })

export function keptPackage() {
  const { path, channelName } = readStored(sessionStorage, key)
  return { path: safeAddress(read.text(path)), channelName: read.text(channelName) }
}

const fetchApkPath = (wanted: { channelName: string } | { packageName: string }) =>
  answerOf(callByName('fetchApkPath', wanted), payload => read.text(read.record(payload).path))

/** Looks a package up for the launcher. Without an answer the launcher goes on with what it has. */
export async function lookUpPackage(wanted: { channelName: string } | { packageName: string }) {
  try {
    keepPackage(await fetchApkPath(wanted), Object.values(wanted)[0])
  } catch (failure) {
    console.log('err:', JSON.stringify(failure))
  }
}
