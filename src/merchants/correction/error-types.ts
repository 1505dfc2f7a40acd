/*
 * Defines the kinds of error that a shop can be reported for, and decides whether a correction is
 * complete enough to send. The tabs offer the types, and the chosen type's code becomes the
 * correction's `category`, which picks the checks. Only the codes named in `category` have checks,
 * so the closed or missing shop types pass as they are.
 */
import { firstComplaint, type Check } from '@/frame/form/checks'
import { sitePicture } from '@/frame/ui/site-pictures'
import type { ShopCorrection } from './api'

interface ShopErrorType {
  code: number
  labelName: string
  title?: string
  /** A picture that shows what good evidence looks like. */
  example?: string
}

interface ErrorTab {
  name: string
  text: string
  /** Its name in the statistics. */
  tag: string
  module: number
  types: ShopErrorType[]
}

const examplePicture = (name: string) => sitePicture(`2019/5/shili_${name}.png`)

export const category = { location: 1, telephone: 2, name: 3, shopType: 4, duplicate: 9 }

/**
 * Codes are unique across both tabs, since they are sent as the category. The form falls back to
 * the first tab and to a tab's first type, so neither list may be empty. A tab's `name` is stored
 * with the reader's choice, and renaming it sends a stored choice back to the first tab.
 */
export const errorTabs: ErrorTab[] = [
  {
    name: 'tab-container1',
    text: '错误信息或补充',
    tag: '信息错误或补充',
    module: 1,
    types: [
      { code: category.location, labelName: '位置信息错误', title: '位置信息' },
      { code: category.telephone, labelName: '商铺电话错误/补充', title: '商铺电话' },
      { code: category.name, labelName: '商铺名错误', title: '商铺名称' },
      { code: category.shopType, labelName: '商铺类型错误', title: '商铺类型' },
    ],
  },
  {
    name: 'tab-container2',
    text: '营业状态错误或重复',
    tag: '营业状态错误或重复',
    module: 2,
    types: [
      { code: 5, labelName: '永久停业', example: examplePicture('yongjiutingye') },
      { code: 6, labelName: '新店还未营业', example: examplePicture('weiyingye') },
      { code: 7, labelName: '暂停营业', example: examplePicture('zanting') },
      { code: 8, labelName: '不存在', example: examplePicture('bucunzai') },
      {
        code: category.duplicate,
        labelName: '与其他商铺重复',
        title: '重复商铺',
        example: examplePicture('shangpuchongfu'),
      },
    ],
  },
]

/**
 * This order is also the order of the joined `shopType` in a correction.
 */
export const shopTypes = [
  { value: 2, text: '机器人经销商' },
  { value: 5, text: '维修' },
  { value: 6, text: '住宿' },
  { value: 4, text: '加油站' },
  { value: 3, text: '俱乐部' },
  { value: 1, text: '救援' },
]

export type LoadedFacts = Pick<ShopCorrection, 'shopId' | 'shopLocation' | 'shopTel' | 'shopName' | 'shopType'>

const unchanged = '您并未对内容进行任何更改'

/** Why a correction can't be sent. Without the loaded facts every value counts as changed. */
export function complaintAbout(sent: ShopCorrection, loaded?: LoadedFacts) {
  // Emptiness stands before sameness, because both hold for a field that was loaded empty and
  // still is. The telephone needs either a reported wrong number or a new one: with no `errorTel`
  // and `shopTel` '' against a loaded '', it is unchanged, while `errorTel` "021-1" alone is
  // enough.
  const checks: Partial<Record<number, Check[]>> = {
    [category.location]: [
      [!sent.shopLocation, '请输入地址'],
      [sent.shopLocation === loaded?.shopLocation, unchanged],
    ],
    [category.telephone]: [[!sent.errorTel && sent.shopTel === loaded?.shopTel, unchanged]],
    [category.name]: [
      [!sent.shopName, '请输入商铺名'],
      [sent.shopName === loaded?.shopName, unchanged],
    ],
    [category.shopType]: [
      [!sent.shopType, '请选择商铺类型'],
      [sent.shopType === loaded?.shopType, unchanged],
    ],
    [category.duplicate]: [[!sent.repeatShopId, '请选择重复商铺']],
  }
  // A category without an entry, such as 7, has nothing to check and gives the empty text.
  return firstComplaint(checks[sent.category] ?? [])
}
