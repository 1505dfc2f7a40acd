/*
 * Fetches the cars sold directly: the list, the detail of one and its variants. List and detail
 * build on the mall's general goods readers and add the presale fields.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { readGoodsDetail } from '../detail/api'
import { readSku } from '../detail/variants'
import { readAmount, readMallGoods } from '../goods/api'

/**
 * A presale price of 0 is empty in the list, whereas readCarGoods takes it through read.text
 * without that step.
 */
const readListedCar = (raw: unknown) => ({
  ...readMallGoods(raw),
  preSalePrice: readAmount(read.record(raw).preSalePrice),
})

export const fetchMallCarList = () => rowsOf(callByName('fetchMallCarList', { page: 1 }), readListedCar)

const preSale = 2

/**
 * descriptionPictures comes from a comma-separated goodsDesc, unlike the lists or single text of
 * other goods.
 */
function readCarGoods(raw: unknown) {
  const car = read.record(raw)
  return {
    ...readGoodsDetail(raw),
    isPrePrice: read.number(car.saleMode) === preSale,
    /** Deposit */
    preSalePrice: read.text(car.preSalePrice),
    /** Balance */
    lastPayPrice: read.text(car.lastPayPrice),
    /** When the balance is due */
    lastPayInternal: read.text(car.lastPayInternal),
    /** The model in the vehicle library */
    carportId: read.text(car.carportId),
    descriptionPictures: read.commaList(car.goodsDesc),
  }
}

export type CarGoods = ReturnType<typeof readCarGoods>

export const fetchCarGoodsDetail = (id: string) =>
  answerOf(callByName('fetchCarGoodsDetail', { id }), payload => read.ifFilled(payload, readCarGoods))

export const fetchCarGoodsSkus = (id: string) =>
  answerOf(callByName('fetchCarGoodsSkus', { id }), raw => {
    const { soldOut, skuDataList } = read.record(raw)
    // The variants stay a flat list of colour and size pairs; they are not grouped here.
    return { isSoldOut: read.flag(soldOut), skus: read.list(skuDataList, readSku) }
  })
