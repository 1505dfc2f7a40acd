/** Where the phone is, unless its owner refuses to tell. */
export const place = {
  lng: 121.4737,
  lat: 31.2304,
  country: '中国',
  provinces: '上海市',
  province: '上海市',
  city: '上海市',
  district: '黄浦区',
  address: '上海市黄浦区人民大道200号',
}

const answer = 'stand-in-location'
export const isLocationAsked = () => sessionStorage.getItem(answer) !== null
export const isLocationRefused = () => sessionStorage.getItem(answer) === 'refused'
export const allowLocation = (allowed: boolean) => sessionStorage.setItem(answer, allowed ? 'allowed' : 'refused')
