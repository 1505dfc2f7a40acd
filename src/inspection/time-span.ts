const units = [
  ['天', 86_400],
  ['小时', 3600],
  ['分', 60],
  ['秒', 1],
] as const

/** A span of whole seconds by its two largest units, such as "2小时5分" or "40秒". Empty for none. */
export function timeSpanText(seconds: number) {
  const largest = units.findIndex(([, size]) => seconds >= size)
  if (largest < 0) return ''
  const [[name, size], smaller] = units.slice(largest)
  const rest = smaller ? Math.floor((seconds % size) / smaller[1]) + smaller[0] : ''
  return Math.floor(seconds / size) + name + rest
}

/** How long the rider has waited since a moment in milliseconds. Empty without one. */
export function waitingText(since: number) {
  const span = since ? timeSpanText(Math.floor((Date.now() - since) / 1000)) : ''
  return span && `已等待${span}`
}
