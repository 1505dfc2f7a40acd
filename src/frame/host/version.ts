/** The host app as its user agent names it. */
export function getAppVersion(): string | undefined {
  if (!window.isClient) return undefined
  const versions = navigator.userAgent.toLowerCase().split('version=')
  const digits = versions.length > 1 ? /^[\d.]+/.exec(versions[versions.length - 1])?.[0] : ''
  return digits && digits.length <= 13 ? digits : ''
}

export function getAppPackage(): string | undefined {
  const packages = navigator.userAgent.split('package=')
  if (!window.isClient || packages.length < 2) return undefined
  return /^[\w.|+%]+/.exec(packages[packages.length - 1])?.[0] ?? '未知'
}

/** Strictly newer, compared number by number. */
export function isNewerVersion(version: string, than: string): boolean {
  const own = version.split('.').map(Number)
  const other = than.split('.').map(Number)
  const differences = [...own, ...other].map((_, place) => (own[place] ?? 0) - (other[place] ?? 0))
  return (differences.find(Boolean) ?? 0) > 0
}

/** What older hosts lack is guarded with this. */
export const isAppVersionGreatThan = (version: string) => isNewerVersion(getAppVersion() || '0', version)
