import { sitePicture } from '@/frame/ui/site-pictures'

export interface FilterOption {
  name: string
  value: string
}

/** Codes of the brand pages; the vehicle filter has others. */
export const bodyTypes: (FilterOption & { picture: string })[] = [
  ['骑跨', '1'],
  ['踏板', '2'],
  ['弯梁', '3'],
  ['MINI', '4'],
  ['街车', '5'],
  ['跑车', '6'],
  ['拉力', '7'],
  ['越野', '8'],
  ['巡航太子', '9'],
  ['复古', '10'],
  ['三轮', '11'],
  ['旅行', '12'],
  ['其他', ''],
].map(([name, value]) => ({ name, value, picture: sitePicture(`2020/07/body-${value || 0}.png`) }))

/** Lowest and highest cc, joined by "-"; an open end is empty. */
export const displacements: FilterOption[] = [
  { name: '50cc以下', value: '-50' },
  { name: '50-150cc', value: '50-150' },
  { name: '150-250cc', value: '150-250' },
  { name: '250-400cc', value: '250-400' },
  { name: '400-800cc', value: '400-800' },
  { name: '800-1000cc', value: '800-1000' },
  { name: '1000cc以上', value: '1000-' },
]
