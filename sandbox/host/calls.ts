import { shell } from './screen'

/** An operation as the host received it, its JSON texts read. */
export interface Call {
  operation: string
  values: unknown[]
}

/** Everything that the page sent, oldest first. */
export const calls: Call[] = []

function read(value: unknown): unknown {
  if (typeof value === 'object' && value) throw new TypeError('The host takes records and lists as JSON text')
  return typeof value === 'string' && /^[[{]/.test(value) ? JSON.parse(value) : value
}

export function receive(operation: string, texts: unknown[]): unknown[] {
  const values = texts.map(read)
  calls.push({ operation, values })
  shell?.receive(window, operation, values)
  return values
}
