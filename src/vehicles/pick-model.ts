import type { LocationQuery } from 'vue-router'
import { queryText, withQuery } from '@/frame/address'
import { goBack, goTo } from '@/frame/page'
import { read } from '@/frame/server'
import { readStored, store } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import { fetchModelBriefs } from './api'
import { addPicked } from './comparison/compare-ids'
import { comparedIds, comparedVehicles, filledPlace } from './comparison/hand-overs'
import type { VehicleModel } from './vehicle-model'

/** The comparison shows ten vehicles; the first one stays when it gets full. */
const mostCompared = 10

/** Steps back over the list and the brand chooser before it, to the page that wanted a model. Until then no other tap counts. */
function handBack() {
  goBack(2)
  return new Promise<never>(() => {})
}

async function addToComparison({ goodId }: VehicleModel, query: LocationQuery, hasStayed: () => boolean) {
  const compared = queryText(query.carId)
  if (!compared) return toast('获取失败')
  const brief = await fetchModelBriefs(goodId)
  if (!hasStayed()) return undefined
  if (!brief) return toast('获取失败')
  const { ids, place } = addPicked(compared, String(goodId))

  const briefs = (comparedVehicles.peek() ?? []).filter(kept => String(kept.goodId) !== String(goodId))
  if (briefs.length >= mostCompared) briefs.splice(1, 1)
  if (place === undefined) briefs.push(brief)
  else briefs.splice(place, 1, brief)

  comparedVehicles.give(briefs)
  comparedIds.give(ids === String(goodId) ? goodId : ids)
  if (place !== undefined) filledPlace.give(place)
  await goTo(withQuery('/compare-car', { carId: ids }))
}

function pickForCampaign({ goodId, goodName }: VehicleModel, query: LocationQuery) {
  const campaign = queryText(query.globalId)
  const picks = readStored(sessionStorage, 'activityGlobal')
  store(sessionStorage, 'activityGlobal', {
    ...picks,
    [campaign]: { ...read.record(picks[campaign]), goodId, goodName },
  })
  return handBack()
}

const pickForCertification = ({ brandName, goodName, goodId }: VehicleModel) =>
  goTo(withQuery('/approve-owner', { brandName, goodName, goodsId: goodId }))

function pickOwnVehicle({ brandId, brandName, goodId, goodName }: VehicleModel) {
  store(sessionStorage, 'ownerVehicleCar', { brandId, brandName, goodId, goodName })
  return handBack()
}

type Take = (model: VehicleModel, query: LocationQuery, hasStayed: () => boolean) => unknown

const picks: Record<string, Take | undefined> = {
  global: pickForCampaign,
  compare: addToComparison,
  approve: pickForCertification,
  ownerVehicleCar: pickOwnVehicle,
}

const openModel: Take = ({ goodId }) => goTo('/vehicle-details/' + goodId)

/** Hands a model to the flow that opened the list (its query `type`), or opens the model. */
export const takeModel: Take = async (model, query, hasStayed) =>
  (picks[queryText(query.type)] ?? openModel)(model, query, hasStayed)
