import { inTime } from '../in-time'

/**
 * Reads an address as it lies on a server, without the headers of our client: what its JSON says, else its text.
 * A refusal in JSON is an answer too, an error page is none. Only a lost connection or silence rejects.
 */
export async function plainGet(address: string): Promise<unknown> {
  const response = await inTime(fetch(address), new Error('no answer'), 15_000)
  const text = await response.text()
  try {
    return JSON.parse(text || '{}')
  } catch {
    return response.ok ? text : undefined
  }
}
