import { reactive } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { AppCall } from '@/frame/host'
import { goTo, onPageLeft, useHostAnswer } from '@/frame/page'
import { read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { approveCar, reCertificationVehicle } from './hand-overs'

const libraryPage = '/screen-car?type=approve'
const manualEntryPage = '/approve-add-car'
const loginPage = '/login'

/** The host, the vehicle library and the hand-overs each have their own names for a model's fields. */
function readModel(raw: unknown) {
  const from = read.record(raw)
  return {
    brandName: read.text(from.brandName),
    goodName: read.text(from.goodsCarName || from.carName || from.goodName),
    goodsId: read.id(from.carId) || read.id(from.goodsId) || read.id(from.goodId),
  }
}

const formOf = (certId: unknown, model: unknown, licenseImg: unknown, driveImg: unknown) => ({
  /** Empty for a new application. */
  certId: read.asSent(certId),
  model: readModel(model),
  /** The photo of the serial number. */
  licenseImg: read.text(licenseImg),
  /** The photo of the registration or the invoice. */
  driveImg: read.text(driveImg),
})

export type OwnerForm = ReturnType<typeof formOf>

function restoreForm(query: Record<string, unknown>) {
  const handed = reCertificationVehicle.peek()
  if (handed && (handed.certId || query.isIllegal)) {
    const { brandName, goodName, carId, goodsId } = handed
    return formOf(handed.certId, { brandName, goodName, carId, goodsId }, handed.imgUrl, handed.certUrl)
  }
  const draft = approveCar.peek() ?? {}
  // The library opens a new form with its pick. On a form that the reader came back to, the draft is newer.
  const picked = query.goodsId && !history.state?.forward && query
  // Without a model of the form's own the names were typed for another page.
  const typed = draft.model && draft.addCarInfo && { brandName: draft.addBrandName, goodName: draft.addGoodName }
  return formOf(draft.certId, picked || typed || draft.model || query, draft.licenseImg, draft.driveImg)
}

/** The owner's form as earlier pages left it, and the choice of its model. */
export function useOwnerForm() {
  const { currentRoute } = useRouter()
  const form = reactive(restoreForm(useRoute().query))
  const expectAnswer = useHostAnswer()

  onPageLeft(() => {
    const { fullPath, name } = currentRoute.value
    if ([libraryPage, loginPage].includes(fullPath)) approveCar.give({ ...form })
    else if (name !== 'approve-add-car') approveCar.drop()
    reCertificationVehicle.drop()
  })

  function pickInHost() {
    expectAnswer('vehicleCertificationRelease', answer => {
      form.model = readModel(answer)
      trackEvent('A_40234001158')
    })
    AppCall.vehicleCertification(AppCall.isAppVersionGreatThan('1.0.0') ? { showNotFound: true } : undefined)
  }

  function typeByHand() {
    approveCar.give({ ...form, addBrandName: form.model.brandName, addGoodName: form.model.goodName })
    goTo(manualEntryPage)
  }

  return { form, chooseModel: window.isClient ? pickInHost : () => goTo(libraryPage), typeByHand }
}
