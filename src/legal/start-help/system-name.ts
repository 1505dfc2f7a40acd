const names = new Map([
  ['vivo', 'vivo'],
  ['oppo', 'oppo'],
  ['huawei', '华为'],
  ['samsung', '三星'],
])

/** What follows "mi" in a key is the system's version. */
export function systemName(key: string) {
  if (key.includes('mi')) return '小米系统' + key.slice(key.indexOf('mi') + 2)
  return names.get(key) ?? '魅族'
}
