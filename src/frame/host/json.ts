/** What a host hands over is mostly JSON text, sometimes the value itself. Text that isn't JSON stays text. */
export function parseHostValue(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}
