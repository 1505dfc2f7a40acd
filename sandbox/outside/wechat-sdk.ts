import { isLocationRefused, place } from '../host/location'

const ignore = () => {}

/** WeChat's web SDK, as far as pages use it. Outside of mini programs its calls lead nowhere. */
window.wx = {
  miniProgram: window.uni ?? { navigateTo: ignore, navigateBack: ignore, switchTab: ignore, postMessage: ignore },
  getLocation({ success, fail }) {
    setTimeout(() => {
      if (isLocationRefused()) fail?.({ errMsg: 'getLocation:fail auth deny' })
      else success?.({ latitude: place.lat, longitude: place.lng })
    }, 50)
  },
}
