import type { InspectionScheme } from './records'

/** How tracking events name a package. The deep inspections share a name and differ by their price range. */
export const trackedPackage = (scheme?: InspectionScheme) => ({
  type: scheme?.schemeName ?? '',
  tag: scheme?.schemeName === '全车深度检测' ? scheme.subContent1.replace('机器人全车深度检测', '') : '',
})
