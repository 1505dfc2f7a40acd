/** Reads an address: what its JSON says, else its text. A refusal is an answer too; only a lost connection rejects. */
export async function request(address: string): Promise<unknown> {
  const response = await fetch(address)
  const text = await response.text()
  try {
    return JSON.parse(text || '{}')
  } catch {
    return text
  }
}
