import { read } from '@/frame/server'

type ListName = 'simpleAttribute' | 'appearance' | 'power' | 'transfer' | 'wheel'

/** Texts by the server's own names, such as `goodMaxPower`. */
export type GoodsAttributes = Partial<Record<string, string>>

/** Some of what is worth knowing of a model. The group's type tells which of the lists it fills. */
export interface GoodsAttributeGroup extends Record<ListName, GoodsAttributes[]> {
  groupType: string
  groupName: string
}

function readAttributes(from: unknown): GoodsAttributes {
  const { img, ...texts } = read.record(from)
  const entries = Object.entries(texts).map(([name, value]): [string, string] => [name, read.text(value)])
  return { ...Object.fromEntries(entries), img: read.text(read.record(img).imgOrgUrl) }
}

export function readAttributeGroup(from: unknown): GoodsAttributeGroup {
  const group = read.record(from)
  const listOf = (name: ListName) => read.list(group[name], readAttributes)
  return {
    groupType: read.text(group.groupType),
    groupName: read.text(group.groupName),
    simpleAttribute: listOf('simpleAttribute'),
    appearance: listOf('appearance'),
    power: listOf('power'),
    transfer: listOf('transfer'),
    wheel: listOf('wheel'),
  }
}

/** A label and the attribute that stands beside it: the first one that the server has. */
type Line = [label: string, ...names: string[]]

interface Block {
  list: ListName
  /** Cells side by side, measures around a picture, or lines beside an icon */
  look: 'cells' | 'measures' | 'lines'
  note?: string
  icon?: string
  fuel: Line[]
  /** Where an electric model has other lines */
  electric?: Line[]
}

/** Both kinds have six cells; two of them differ. */
const cells = (volume: string, reach: string): Line[] => [
  ['车型', 'goodType'],
  ['能源', 'energyType'],
  [volume, 'goodVolume', 'goodBatterySpecification'],
  ['最大功率(kW)', 'goodMaxPower'],
  ['整备质量(kg)', 'goodAllWeight'],
  [reach, 'goodOilBox', 'goodEndurance'],
]

/** By group type. */
const blocks: Record<string, Block | undefined> = {
  0: {
    list: 'simpleAttribute',
    look: 'cells',
    fuel: cells('排量(cc)', '油箱容量(L)'),
    electric: cells('电池规格', '续航里程(km)'),
  },
  1: {
    list: 'appearance',
    look: 'measures',
    note: '长/宽/高/座高/离地距离(mm)',
    fuel: [
      ['长', 'length'],
      ['宽', 'width'],
      ['高', 'high'],
      ['座高', 'goodSaddleHigh'],
      ['离地距离', 'goodClearance'],
    ],
  },
  2: {
    list: 'power',
    look: 'lines',
    icon: 'fadongji',
    fuel: [
      ['排量(mL)：', 'goodVolume'],
      ['缸数：', 'goodCylinder'],
      ['最大功率(kW)：', 'goodMaxPower'],
      ['冷却方式：', 'goodCoolDown'],
      ['环保标准：', 'goodEnvStandard'],
    ],
    electric: [
      ['电池规格：', 'goodBatterySpecification'],
      ['最大功率(kW)：', 'goodMaxPower'],
      ['续航里程(_km)：', 'goodEndurance'],
    ],
  },
  3: {
    list: 'transfer',
    look: 'lines',
    icon: 'dongli',
    fuel: [
      ['变速器型式：', 'goodSpeedMode'],
      ['离合器型式：', 'goodClutchMode'],
      ['传送方式：', 'goodDriveType'],
    ],
    electric: [['传送方式：', 'goodDriveType']],
  },
  4: {
    list: 'wheel',
    look: 'lines',
    icon: 'chelun',
    fuel: [
      ['前轮规格：', 'goodFrontWheel'],
      ['后轮规格：', 'goodBackWheel'],
      ['前制动系统：', 'goodFrontBrake'],
      ['后制动系统：', 'goodRearBrake'],
      ['前悬挂系统：', 'goodFrontSuspension'],
      ['后悬挂系统：', 'goodRearSuspension'],
    ],
  },
}

export interface SummaryBlock extends Pick<Block, 'look' | 'note' | 'icon'> {
  title: string
  picture: string
  lines: { label: string; value: string }[]
}

/** What the summary shows of a group; nothing of one whose list is empty. */
export function summaryOf(group: GoodsAttributeGroup, electric: boolean): SummaryBlock | undefined {
  const block = blocks[group.groupType]
  const attributes = block && group[block.list][0]
  if (!attributes) return undefined
  const { look, note, icon, fuel } = block
  const lines = (electric && block.electric) || fuel
  return {
    look,
    note,
    icon,
    title: group.groupName,
    picture: attributes.img ?? '',
    lines: lines.map(([label, ...names]) => ({
      label,
      value: names.map(name => attributes[name]).find(Boolean) ?? '-',
    })),
  }
}
