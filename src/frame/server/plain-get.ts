import { inTime } from '../in-time'

/**
 * Reads an address as it lies on a server, without the headers of our client: what its JSON says, else its text.
 * A refusal in JSON is an answer too, an error page is none. A lost connection, silence and a busy server reject.
 */
export async function plainGet(address: string): Promise<unknown> {
  const noAnswer = new Error('no answer')
  const response = await inTime(fetch(address), noAnswer, 15_000)
  if (response.status >= 500) throw noAnswer
  const text = await response.text()
  try {
    return JSON.parse(text || '{}')
  } catch {
    return response.ok ? text : undefined
  }
}
