/*
 * Answers where the phone is and offers the pickers of places. Both location operations share the
 * permission that is kept in session storage. The pickers go through askAndTell, where cancelling
 * stands for undefined and leaves the page without an answer.
 */
import type { HostAnswers } from '@/frame/host'
import { askAndTell, tell, type Operation } from './answers'
import { allowLocation, isLocationAsked, isLocationRefused, place } from './location'
import { ask } from './panel'
import { shell } from './screen'

const askForLocation = async () => allowLocation(await ask('允许 Velorn 使用位置？', { 允许: true, 不允许: false }))

/** Where the phone is, and the pickers of places. */
export const placeOperations = {
  async getLocation() {
    // A person is asked once, as phones do. Tests find the permission given.
    if (shell && !isLocationAsked()) await askForLocation()
    // The permission is read when the timer fires. A refusal gives code 1 with empty coordinates.
    setTimeout(
      () => tell('getLocationCallback', isLocationRefused() ? { code: 1, lng: '', lat: '' } : { code: 0, ...place }),
      50,
    )
  },
  async setLocationPermission() {
    // Asks even if there is an earlier answer, and overwrites it.
    await askForLocation()
    tell('locationPermissionRelease', isLocationRefused() ? '1' : '0')
  },
  getProvinces: () =>
    askAndTell('provincesRelease', '选择城市', {
      上海市: { provinceName: '上海市', cityName: '上海市' },
      杭州市: { provinceName: '浙江省', cityName: '杭州市' },
      四川省: { provinceName: '四川省', cityName: '' },
      取消: undefined,
    }),
  // Offers the first five sites at most. Sites with the same orgName share one button, which gives
  // the last of them.
  hvPositionSelection: (_, sites: HostAnswers['hvPositionSelection'][]) =>
    askAndTell('hvPositionSelection', '选择检测门店', {
      ...Object.fromEntries(sites.slice(0, 5).map(site => [site.orgName, site])),
      取消: undefined,
    }),
  hvSiteSelection: () =>
    askAndTell('hvSiteSelection', '选择上门地点', {
      徐汇滨江: { orgName: '徐汇滨江', orgAddr: '上海市徐汇区龙腾大道2555号', latitude: 31.1836, longitude: 121.4628 },
      取消: undefined,
    }),
} satisfies Record<string, Operation>
