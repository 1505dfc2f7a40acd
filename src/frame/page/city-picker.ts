import { h } from 'vue'
import { AppCall } from '../host'
import type { AreaPick } from '../places/areas'
import { openLayer } from '../ui/layer'
import { useHostAnswer } from './host-answer'
import { lateLayer } from './late'
import { onPageLeft } from './page-life'

const CAreaPicker = lateLayer(() => import('../places/CAreaPicker.vue'))

type City = Pick<AreaPick, 'provinceName' | 'cityName'>

/**
 * Lets the reader choose a province and city: with the host's picker in the app, with wheels in a browser.
 * `limits` keeps the whole country, or whole provinces, out of the choice.
 */
export function useCityPicker(take: (city: City) => void, limits?: Parameters<typeof AppCall.getProvinces>[0]) {
  const expectAnswer = useHostAnswer()
  let close = () => {}
  onPageLeft(() => close())

  return function pickCity() {
    if (window.isClient) {
      expectAnswer('provincesRelease', ({ provinceName = '', cityName = '' }) => take({ provinceName, cityName }))
      return void AppCall.getProvinces(limits)
    }
    close()
    close = openLayer(() =>
      h(CAreaPicker, {
        type: 'two',
        needTotal: !limits,
        onGetArea: ({ provinceName, cityName }) => take({ provinceName, cityName }),
        onVnodeMounted: picker => picker.component?.exposed?.setShow(true),
      }),
    )
  }
}
