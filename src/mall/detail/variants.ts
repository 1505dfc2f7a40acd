import { read } from '@/frame/server'

export interface SkuPropGroup {
  name: string
  values: { name: string; image: string }[]
}

/** One colour in one size. */
export function readSku(raw: unknown) {
  const { skuName, firstImg, skuSize } = read.record(raw)
  return { name: read.text(skuName), image: read.text(firstImg), size: read.text(skuSize) }
}

type Sku = ReturnType<typeof readSku>

/** The colours, and the sizes of the first one. Only neighbours with the same name are one colour. */
export function colourVariants(skus: Sku[]): SkuPropGroup[] {
  const colours = skus.filter((sku, index) => sku.name !== skus[index - 1]?.name)
  const firstColour = colours.length > 1 ? skus.slice(0, skus.indexOf(colours[1])) : skus
  const sizes = firstColour.filter(({ size }) => size).map(({ size }) => ({ name: size, image: '' }))
  return [
    { name: '颜色分类', values: colours },
    { name: '颜色尺码', values: sizes },
  ].filter(({ values }) => values.length)
}
