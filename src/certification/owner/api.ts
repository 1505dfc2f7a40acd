/*
 * Sends the owner's form and acts on single vehicle records, always with the reader's id. The
 * answer of a change carries no value; only the fetch returns a record, with the names settled for
 * the form.
 */
import { answerOf, callByName, read } from '@/frame/server'
import { readerId } from '@/frame/session'
import type { OwnerForm } from './owner-form'

const done = () => {}

const onRecord = (name: string, id: read.Id) => callByName(name, { id, autherid: readerId() })

export const setDefaultVehicle = (certId: read.Id) => answerOf(onRecord('setDefaultVehicle', certId), done)

export const deleteCertifiedVehicle = (certId: read.Id) => answerOf(onRecord('deleteCertifiedVehicle', certId), done)

/** The whole record, for the form. Names that the rider typed come as `tmp…`. */
export const fetchRecertificationData = (certId: read.Id) =>
  answerOf(onRecord('fetchRecertificationData', certId), payload => {
    const from = read.record(payload)
    // An empty library name also gives way to the typed one. The other fields pass on unread,
    // since the form reads them itself.
    return { ...from, brandName: from.brandName || from.tmpBrandName, goodName: from.goodName || from.tmpGoodName }
  })

/**
 * The names go along with the id because a typed model has no id. The photos change names here:
 * `licenseImg` is sent as imgUrl and `driveImg` as certUrl, the reverse of what `restoreForm`
 * does.
 */
export const submitOwnerCertification = ({ certId, model, licenseImg, driveImg }: OwnerForm) =>
  answerOf(
    callByName('submitOwnerCertification', {
      id: certId,
      autherid: readerId(),
      goodId: model.goodsId,
      goodName: model.goodName,
      brandName: model.brandName,
      imgUrl: licenseImg,
      certUrl: driveImg,
    }),
    done,
  )
