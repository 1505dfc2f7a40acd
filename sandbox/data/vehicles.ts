/** Made-up brands and models for the vehicle library: enough to filter, page and compare. */

export interface Brand {
  brandId: number
  brandName: string
  brandLogo: string
  /**
   * The Latin letter under which the brand stands in `names`.
   */
  aleph: string
}

export interface Version {
  /**
   * The model's id times 100, plus 10 for the older year, plus the position of the trim: 101112 is
   * the third trim of 2023 for model 1011.
   */
  carId: number
  goodsCarName: string
  /**
   * Yuan as text with two decimals; "0.00" means no price is given.
   */
  goodPrice: string
  saleStatus: number
  year: number
}

export interface Model {
  goodId: number
  goodName: string
  brand: Brand
  /** 1 roadster, 2 scooter, 3 underbone, and so on, as the brand pages number them */
  body: number
  electric: boolean
  /** Displacement in cc; 0 for electric models */
  volume: number
  price: number
  saleStatus: number
  /**
   * Two ids from 1 to 8, matching `labels`. They never coincide, because seeds that are 3 apart
   * leave different remainders by 8.
   */
  labelIds: number[]
  versions: Version[]
}

/**
 * One or two names a letter, parted by a space. Position decides the brand's id and so the ids of
 * its models and versions, which means a name added in the middle renumbers everything after it.
 */
const names: Record<string, string> = {
  A: '傲岭 安途',
  B: '北野 奔岚',
  C: '晨驰 苍狼谷',
  D: '大漠行 迪锐',
  F: '飞渡 风原',
  G: '高川 光跃',
  H: '海陆行 鸿锋',
  J: '疾影 锦驰',
  K: '凯岳 空山',
  L: '岚图士 猎原',
  M: '漫野 铭骑',
  N: '南屿',
  P: '平川 磐石岭',
  Q: '青鹿 骐远',
  R: '锐途 润野',
  S: '山海骑 星驿',
  T: '铁鹿 腾原',
  W: '望川 沃驰',
  X: '溪谷 旭行',
  Y: '野渡 云岭',
  Z: '直岭 卓行',
}

export const brands: Brand[] = Object.entries(names)
  .flatMap(([aleph, list]) => list.split(' ').map(brandName => ({ aleph, brandName })))
  .map((brand, index) => ({
    ...brand,
    brandId: index + 1,
    brandLogo: `/static/img/brand/${index + 1}.png`,
  }))

export const labels = [
  '新手友好',
  '长途旅行',
  '通勤代步',
  '女生之选',
  '复古情怀',
  '越野玩乐',
  '高性价比',
  '大排旗舰',
].map((labelName, index) => ({ labelId: index + 1, labelName }))

/**
 * `series`, `bodies` and `volumes` are read with the same index and must stay equally long. That
 * index is also the last digit of a model's id, so more than ten would make ids collide.
 */
const series = ['巡山', '逐风', '行者', '破晓', '流光', '远征', '小鹿', '跃龙']
const bodies = [1, 6, 9, 4, 2, 7, 3, 10]
const volumes = [250, 400, 650, 125, 150, 500, 110, 900]
const onSale = 1

/** The same figures on every start: pictures, prices and lists stay comparable between visits. */
const spread = (seed: number, span: number) => (seed * 7919 + 104729) % span

function versionsOf(goodId: number, price: number, saleStatus: number): Version[] {
  // One to four trims, always starting from the plain one.
  const trims = ['标准版', 'ABS版', '旅行版', '限量版'].slice(0, 1 + spread(goodId, 4))
  // Odd ids have both years, even ids just 2024. Model 1011 has three trims and a base price of
  // 31550, so six versions: 2024 costs 31550, 33350 and 35150, and 2023 costs 30550, 32350 and
  // nothing for the third.
  return [2024, 2023].slice(0, 1 + (goodId % 2)).flatMap((year, yearIndex) =>
    trims.map((trim, index) => ({
      carId: goodId * 100 + yearIndex * 10 + index,
      goodsCarName: `${year}款 ${trim}`,
      goodPrice:
        saleStatus === 2 || (yearIndex && index === 2) ? '0.00' : (price + index * 1800 - yearIndex * 1000).toFixed(2),
      saleStatus: yearIndex && index === 0 ? 0 : saleStatus,
      year,
    })),
  )
}

export const models: Model[] = brands.flatMap(brand =>
  series.map((name, index): Model => {
    const goodId = 1000 + brand.brandId * 10 + index
    // Electric models are the fifth series of brands with an even id.
    const electric = index === 4 && brand.brandId % 2 === 0
    // Shifts the nominal size by -10, 0 or 10 cc, so brands don't all show the same figures: 400
    // becomes 410 for model 1011.
    const volume = electric ? 0 : volumes[index] + (spread(goodId, 3) - 1) * 10
    const price = electric ? 6800 + spread(goodId, 9) * 1000 : volume * 55 + spread(goodId, 20) * 500
    // The first match wins: 1173 divides by both 17 and 23 and gets status 2.
    const saleStatus = goodId % 17 === 0 ? 2 : goodId % 23 === 0 ? 0 : goodId % 29 === 0 ? 3 : onSale
    return {
      goodId,
      goodName: `${name}${electric ? 'E' : volume}`,
      brand,
      body: bodies[index],
      electric,
      volume,
      price,
      saleStatus,
      labelIds: [1 + spread(goodId, 8), 1 + spread(goodId + 3, 8)],
      versions: versionsOf(goodId, price, saleStatus),
    }
  }),
)

export const modelOf = (goodId: unknown) => models.find(model => model.goodId === Number(goodId))

/** Drawn shapes by body type. */
const shapes: Record<number, string> = {
  1: 'roadster',
  2: 'scooter',
  3: 'scooter',
  4: 'roadster',
  6: 'sport',
  7: 'enduro',
  9: 'cruiser',
  10: 'cruiser',
}

/**
 * An unknown id still gets an address, drawn as a roadster. Other modules insert folders by
 * replacing ".png", so the ending has to stay.
 */
export const vehiclePicture = (id: number) => `/static/img/vehicle/${shapes[modelOf(id)?.body ?? 1]}/${id}.png`

/**
 * Both limits are exclusive: 400 cc is still a single cylinder and 410 a twin. Electric models
 * whose id divides by 4 have an empty battery type.
 */
const attributesOf = ({ electric, volume, goodId }: Model) =>
  electric
    ? {
        goodVoltage: '72V',
        goodBatteryType: goodId % 4 ? '锂电池' : '',
        goodEndurance: `${90 + spread(goodId, 8) * 10}km`,
      }
    : {
        goodVolume: `${volume}cc`,
        goodCylinder: volume > 400 ? '双缸' : '单缸',
        goodCoolDown: volume > 200 ? '水冷' : '风冷',
      }

/**
 * Versions without a price are dropped first, or the minimum would be 0. With none left, Math.min
 * would give Infinity, hence the fixed "0.00" pair. Model 1011 gives 30550.00 to 35150.00.
 */
const rangeOf = ({ versions }: Model) => {
  const prices = versions.map(version => Number(version.goodPrice)).filter(Boolean)
  return prices.length
    ? { minPrice: Math.min(...prices).toFixed(2), maxPrice: Math.max(...prices).toFixed(2) }
    : { minPrice: '0.00', maxPrice: '0.00' }
}

/** A model as lists carry it. */
export const modelRow = (model: Model) => ({
  goodId: model.goodId,
  goodName: model.goodName,
  goodPic: vehiclePicture(model.goodId),
  brandId: model.brand.brandId,
  brandName: model.brand.brandName,
  energyType: model.electric ? '2' : '1',
  saleStatus: model.saleStatus,
  ...rangeOf(model),
  ...attributesOf(model),
})

/** A version with the attributes of its model. */
export const versionRow = (model: Model, version: Version) => ({
  ...attributesOf(model),
  ...version,
  brandId: model.brand.brandId,
})

/**
 * Returns the version together with its model, as callers such as `versionRow` need both, or
 * undefined for an unknown id.
 */
export const versionOf = (carId: unknown) => {
  const model = models.find(({ versions }) => versions.some(version => version.carId === Number(carId)))
  const version = model?.versions.find(({ carId: id }) => id === Number(carId))
  return model && version ? { model, version } : undefined
}
