import { inject } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { whilePageOpen } from '@/frame/page'
import { readStored } from '@/frame/session'
import { readCity, type City } from '../records'
import { forgetVehicleChoices, takeVehicle } from '../vehicle/hand-over'
import type { OrderForm } from './order-form'

/** Pages that the form opens and the rider comes back from. */
const detours = ['HvTestBrand', 'HvTestStoreDetail', 'HvTestWebView']
/** After these the cached form starts afresh. */
const freshStartAfter = ['HvTestOrderDetail', 'HvTestMyOrder', 'HvTestOrderItem']

/** The form stays cached: each time it is shown it takes what other pages left for it, and leaving it cleans up. */
export function useFormVisits(form: OrderForm, chooseCity: (city: City) => void) {
  const reload = inject('reload', () => {})
  let leftFor = ''

  onBeforeRouteLeave(({ name }) => {
    leftFor = String(name)
    localStorage.removeItem('city')
    if (!detours.includes(leftFor)) forgetVehicleChoices()
  })

  whilePageOpen(() => {
    if (freshStartAfter.includes(leftFor)) return void reload()
    // A form that was closed together with its web view had no chance to clean up.
    if (!leftFor) forgetVehicleChoices()
    form.vehicle = takeVehicle() ?? form.vehicle

    const city = readCity(readStored(localStorage, 'city'))
    localStorage.removeItem('city')
    if (city.cityName) chooseCity(city)
  })
}
