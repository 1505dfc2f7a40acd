import type { ShareData } from '@/frame/host'
import { optional } from '@/frame/page'
import { answerOf, envelopeOf, httpClient, read, RESURL } from '@/frame/server'

/** A campaign's configuration as the operators publish it. Each template reads its own members. */
export type ActivityConfig = read.Raw

/** Operators replace these files under the same name: `vTime` keeps caches from serving an old one. */
const fetchPublishedFile = (path: string) =>
  envelopeOf(httpClient.get(RESURL + path, { params: { vTime: Date.now() } })).then(read.record)

export const getActivityConfig = (activityId: string): Promise<ActivityConfig> =>
  fetchPublishedFile(`conf/activity_config_${encodeURIComponent(activityId)}.json`)

/** Never fails: a missing or broken share file gives an empty record. */
export async function getActivityShare(activityId: string): Promise<ShareData> {
  const file = await optional(fetchPublishedFile(`activityShare/${encodeURIComponent(activityId)}/activityShare.json`))
  const share = read.record(file?.default)
  const given = ['title', 'desc', 'image', 'url'].filter(name => read.text(share[name]))
  return Object.fromEntries(given.map(name => [name, read.text(share[name])]))
}

/** A value of the app-wide key-value configuration. */
export const fetchAppWholeConfig = (key: string, vTime?: number) =>
  answerOf(
    httpClient.get('forum/public/motorotherController/action-appWholeConfig', { params: { key, vTime } }),
    value => read.text(value),
  )

/** The configuration as the main API keeps it. A text that is no JSON gives nothing. */
export async function getActivityWholeConfig(activityId: string): Promise<ActivityConfig | undefined> {
  const parsed = read.json(await fetchAppWholeConfig(`activity_config_${activityId}`, Date.now()))
  return parsed === undefined ? undefined : read.record(parsed)
}

function readCarGoods(row: unknown) {
  const raw = read.record(row)
  return {
    carId: read.text(raw.carId),
    goodsId: read.text(raw.goodsId),
    /** Cents; 0 without a price. */
    minPrice: read.cents(raw.minPrice),
    maxPrice: read.cents(raw.maxPrice),
    image: read.text(raw.image),
    name: read.text(raw.name),
  }
}

export type CarGoods = ReturnType<typeof readCarGoods>

/** Prices and pictures of a campaign's vehicles and goods, and the server's time in milliseconds (0 when untold). */
export const getActivityCarGoods = (carIds: string[], goodsIds: string[]) =>
  answerOf(
    httpClient.get('carport/goods/car/getInfoForList', {
      params: { carIds: carIds.join(','), goodsIds: goodsIds.join(',') },
    }),
    payload => {
      const { list, now } = read.record(payload)
      return { list: read.list(list, readCarGoods), now: read.time(now) }
    },
  )
