/*
 * Keeps a garage of certification records for each rider and answers the calls that list, submit,
 * delete or feature a vehicle. garageOf builds a garage at its first use and stores it; from then
 * on all calls work on the stored one. Calls on a single record pass through withOwn, which looks
 * only in the reader's own garage.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { modelRow, models, type Model } from '../../data/vehicles.ts'
import { readerOf } from '../frame/accounts.ts'

/**
 * The rider 1001 has vehicles in every state, 3007 only one in review, 1002 and every fourth other rider none, the
 * rest two certified ones. A model that is certified or in review already is refused, and the vehicle on the home
 * page can't be deleted while another certified one is left.
 */
const [failed, certified, inReview] = ['0', '1', '2']

function vehicleOf(model: Model, certId: number, status: string, isDefault = '0') {
  const { goodId, goodPic, brandName, goodName } = modelRow(model)
  const seriesName = model.versions[0]?.goodsCarName ?? ''
  return { certId, status, isDefault, goodId: String(goodId), goodPic, brandName, goodName, seriesName }
}

type Vehicle = ReturnType<typeof vehicleOf>

/** A model that the library lacks. */
const unlisted = { goodId: '', goodPic: '', seriesName: '' }

function firstVehicles(uid: number): Vehicle[] {
  if (uid === 1002 || uid % 4 === 0) return []
  // The certId joins rider and place, so rider 1001 holds 100101 to 100104. The step of 17 spreads
  // one rider's places over the model list.
  const at = (place: number, status: string, isDefault?: string) =>
    vehicleOf(models[(uid + place * 17) % models.length], uid * 100 + place, status, isDefault)
  if (uid === 3007) return [at(3, inReview)]
  const held = [at(1, certified), at(2, certified, '1')]
  if (uid !== 1001) return held
  // The spread of unlisted blanks the library fields but keeps certId 100103 and the status.
  return [...held, { ...at(3, inReview), ...unlisted, brandName: '老友车坊', goodName: '手工复古 250' }, at(4, failed)]
}

const garages = remember(() => new Map<number, Vehicle[]>())

function garageOf(call: Call, uid: unknown) {
  // An emptied garage is still an array, so it stays empty instead of being filled again. Number
  // makes "1001" and 1001 the same key.
  const garage = garages(call).get(Number(uid)) ?? firstVehicles(Number(uid))
  garages(call).set(Number(uid), garage)
  return garage
}

/** Acts on the record that a call names, when it is the reader's own. */
const withOwn = (act: (vehicle: Vehicle, garage: Vehicle[]) => unknown) => (call: Call) => {
  const reader = readerOf(call)
  if (!reader) return refuse(401, '请重新登录')
  const garage = garageOf(call, reader.uid)
  // A missing id turns into NaN, which equals no certId, and ends in the 1301 refusal.
  const vehicle = garage.find(({ certId }) => certId === Number(call.body.id ?? call.query.id))
  return vehicle ? act(vehicle, garage) : refuse(1301, '认证记录不存在')
}

function submit(call: Call) {
  const reader = readerOf(call)
  if (!reader) return refuse(401, '请重新登录')
  const { id, goodId, brandName, goodName } = call.body
  const garage = garageOf(call, reader.uid)
  // Failed records don't block a new attempt, and a model without goodId skips the check.
  if (goodId && garage.some(kept => kept.status !== failed && kept.goodId === String(goodId)))
    return refuse(1302, '该机型已提交认证，请勿重复提交')
  const model = models.find(known => known.goodId === Number(goodId))
  // For an unknown model models[0] only lends the shape: its id, picture and series are blanked
  // and its names replaced. A given id is kept, so resubmitting 100104 replaces the failed record
  // below instead of adding a second one.
  const vehicle = {
    ...vehicleOf(model ?? models[0], Number(id) || Date.now(), inReview),
    ...(!model && unlisted),
    brandName: String(brandName),
    goodName: String(goodName),
  }
  garages(call).set(reader.uid, [...garage.filter(({ certId }) => certId !== vehicle.certId), vehicle])
  return null
}

export const calls: Area = {
  'GET web/fetchCertifiedVehicles': call => garageOf(call, call.query.userId || call.query.autherid),
  'POST web/submitOwnerCertification': submit,
  'POST web/setDefaultVehicle': withOwn((vehicle, garage) => {
    for (const other of garage) other.isDefault = other === vehicle ? '1' : '0'
    return null
  }),
  'POST web/deleteCertifiedVehicle': withOwn((vehicle, garage) => {
    if (vehicle.isDefault === '1' && garage.some(other => other !== vehicle && other.status === certified))
      return refuse(1303, '请先更换首页展示的机型')
    // Changes the stored array in place, so nothing has to be set again.
    garage.splice(garage.indexOf(vehicle), 1)
    return null
  }),
  'GET web/fetchRecertificationData': withOwn(({ certId, goodId, goodPic, brandName, goodName }) => ({
    certId,
    goodsId: goodId,
    tmpBrandName: brandName,
    goodName,
    imgUrl: goodPic,
    certUrl: '/static/img/certification/invoice.png',
  })),
}
