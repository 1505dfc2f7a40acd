/*
 * Fetches the details and variants of goods from Taobao, JD and the own mall and brings them into
 * common shapes. readGoodsDetail holds what all details share, and readDetail adds the fields of
 * these three. detailCall builds the three fetchers, which differ only in the call's name and in
 * where the description pictures are found. Variants of both platforms end up as SkuPropGroup
 * lists.
 */
import { answerOf, callByName, read } from '@/frame/server'
import { readAmount, readMallGoods } from '../goods/api'
import { colourVariants, readSku, type SkuPropGroup } from './variants'

/** What the details of all goods have. */
export function readGoodsDetail(raw: unknown) {
  const goods = readMallGoods(raw)
  const pictures = read.list(read.record(raw).rotationImg, picture => {
    const { imgUrl, imgUrl600 } = read.record(picture)
    // shown prefers the imgUrl600 address and falls back to imgUrl, which is also kept as it is.
    return { imgUrl: read.text(imgUrl), shown: read.text(imgUrl600) || read.text(imgUrl) }
  })
  // readMallGoods has already turned a price of 0 into an empty text, so a sellPrice of 0 with a
  // goodsPrice of 40 gives 40.
  return { ...goods, sellPrice: goods.sellPrice || goods.goodsPrice, pictures }
}

export type GoodsDetail = ReturnType<typeof readGoodsDetail>

function readDetail(raw: unknown, descriptionOf: (detail: read.Raw) => string[]) {
  const detail = read.record(raw)
  const goods = readGoodsDetail(raw)
  const services = read.list(detail.serviceInfo, service => read.text(read.record(service).title))
  // The spread must come first: couponAmount and discountsPrice below replace the values of the
  // goods. A coupon of 0 in extendInfo reads as empty and leaves the goods' own amount in place.
  return {
    ...goods,
    couponAmount: readAmount(read.record(detail.extendInfo).couponAmount) || goods.couponAmount,
    discountsPrice: goods.discountsPrice || read.text(detail.handPrice),
    tagPicture: read.text(detail.detailTagImg) || goods.otherTagImg,
    spuid: read.text(detail.spuid),
    services: read.text(detail.baseServiceInfo) || services.join(','),
    ruleDescription: read.text(detail.ruleDescription),
    descriptionPictures: descriptionOf(detail).filter(Boolean),
  }
}

export type PlatformDetail = ReturnType<typeof readDetail>

const detailCall = (name: string, descriptionOf: (detail: read.Raw) => string[]) => (id: string) =>
  answerOf(callByName(name, { id }), raw => read.ifFilled(raw, detail => readDetail(detail, descriptionOf)))

export const fetchTaobaoGoodsDetail = detailCall('fetchTaobaoGoodsDetail', ({ goodsDesc }) =>
  read.list(goodsDesc, entry => read.text(read.record(entry).img)),
)

export const fetchJdGoodsDetail = detailCall('fetchJdGoodsDetail', ({ goodsDescImgs }) => read.commaList(goodsDescImgs))

/**
 * A single text here, wrapped in a list to fit readDetail, which drops it again when it is empty.
 */
export const fetchSelfGoodsDetail = detailCall('fetchSelfGoodsDetail', ({ goodsDesc }) => [read.text(goodsDesc)])

type SkuQuery = { goodsId: string; spuid: string }

function readSkuPropGroup(raw: unknown) {
  const group = read.record(raw)
  const values = read.list(group.values, value => {
    const { name, skuGoodsName, image } = read.record(value)
    return { name: read.text(name) || read.text(skuGoodsName), image: read.text(image) }
  })
  return { name: read.text(group.name), values }
}

export const fetchTaobaoGoodsSkus = (query: SkuQuery): Promise<SkuPropGroup[]> =>
  answerOf(callByName('fetchTaobaoGoodsSkus', query), raw => read.list(read.record(raw).propInfo, readSkuPropGroup))

/**
 * JD sends a flat list of colour and size pairs. Its order matters, because colourVariants joins
 * only neighbours of the same name.
 */
export const fetchJdGoodsSkus = (query: SkuQuery) =>
  answerOf(callByName('fetchJdGoodsSkus', query), raw =>
    colourVariants(read.list(read.record(raw).skuDataList, readSku)),
  )
