import { inject, type Ref } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { handOver, whilePageOpen } from '@/frame/page'
import { ownLocal } from '@/frame/session'
import { readCity, type City } from '../records'
import { forgetVehicleChoices, takeVehicle } from '../vehicle/hand-over'
import type { OrderForm } from './order-form'

const pickedCity = handOver('city', readCity, ownLocal)

/** Pages that the form opens and the rider comes back from. */
const detours = ['HvTestBrand', 'HvTestStoreDetail', 'HvTestWebView']
/** After these the cached form starts afresh. */
const freshStartAfter = ['HvTestOrderDetail', 'HvTestMyOrder', 'HvTestOrderItem', 'HvTestPayOrder']

/** The form stays cached: each time it is shown it takes what other pages left for it, and leaving it cleans up. */
export function useFormVisits(form: OrderForm, isOrdered: Ref<boolean>, chooseCity: (city: City) => void) {
  const reload = inject('reload', () => {})
  let leftFor = ''

  onBeforeRouteLeave(({ name }) => {
    leftFor = String(name)
    pickedCity.drop()
    if (!detours.includes(leftFor)) forgetVehicleChoices()
  })

  whilePageOpen(() => {
    if (isOrdered.value || freshStartAfter.includes(leftFor)) return void reload()
    // A form that was closed together with its web view had no chance to clean up.
    if (!leftFor) forgetVehicleChoices()
    form.vehicle = takeVehicle() ?? form.vehicle

    const city = pickedCity.take()
    if (city?.cityName) chooseCity(city)
  })
}
