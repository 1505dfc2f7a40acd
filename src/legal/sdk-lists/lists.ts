/*
 * Describes the lists of third-party SDKs as data: the rows come from `sdks`, and each list adds
 * its labels, app name, title and dates. A label is paired with the row's field that it stands
 * before, so a row can be written out by going through `labels`.
 */
import { factoryEdition, merchantEdition } from '../app-name'
import { factorySdks, mainSdks, merchantSdks, type SdkListRow } from './sdks'

interface SdkList {
  rows: SdkListRow[]
  /** The lines of a row, in their order. */
  labels: [field: keyof SdkListRow, label: string][]
  /** The app's name when the query gives none. */
  appName: string
  title?: string
  /**
   * Optional, as `mainWithHeadings` has no dates.
   */
  dates?: { updated: string; effective: string }
  /**
   * A list without headings leaves this out; the type doesn't admit `false`.
   */
  hasHeadings?: true
}

export const sdkListTitle = '第三方共享个人信息清单'

/**
 * Fixes the fields and their order for all lists, while three of the seven labels vary.
 * `productType` has no label, so going through the labels alone doesn't show it.
 */
const labelsWith = (company: string, collected: string, policy: string): SdkList['labels'] => [
  ['owningSystem', '所属系统：'],
  ['companyName', company],
  ['applicationAim', '使用目的：'],
  ['usageScenario', '使用场景：'],
  ['collectionType', collected],
  ['collectionMethods', '收集方式：'],
  ['explain', policy],
]

const labels = labelsWith('产品公司名称：', '个人信息收集类型：', '隐私保护说明：')

export type SdkListName = 'main' | 'mainWithHeadings' | 'factory' | 'merchant'

/**
 * The `Record` type makes a name without a list a type error. `main` and `mainWithHeadings` share
 * one array of rows, so neither may be changed in place.
 */
export const sdkLists: Record<SdkListName, SdkList> = {
  main: {
    rows: mainSdks,
    labels,
    appName: 'Velorn',
    dates: { updated: '2023年05月31日', effective: '2023年06月01日' },
  },
  mainWithHeadings: { rows: mainSdks, labels, appName: 'Velorn', title: sdkListTitle, hasHeadings: true },
  factory: {
    rows: factorySdks,
    labels,
    appName: factoryEdition,
    title: sdkListTitle,
    dates: { updated: '2023年01月06日', effective: '2023年01月09日' },
    hasHeadings: true,
  },
  merchant: {
    rows: merchantSdks,
    labels: labelsWith('第三方名称：', '收集个人信息：', '第三方隐私政策：'),
    appName: merchantEdition,
    dates: { updated: '2024年7月4日', effective: '2024年7月4日' },
  },
}
