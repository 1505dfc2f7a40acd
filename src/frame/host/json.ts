/** What a host hands over is mostly JSON text, sometimes the value itself. Text that isn't JSON stays text. */
export function parseHostValue(value: unknown): unknown {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

/** The fields of a host's answer; none when it isn't a record. */
export function hostRecord(value: unknown): Record<string, unknown> {
  const parsed = parseHostValue(value)
  return parsed && typeof parsed === 'object' && !Array.isArray(parsed) ? { ...parsed } : {}
}
