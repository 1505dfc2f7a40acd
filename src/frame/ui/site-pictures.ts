import { settings } from '../settings'

export const sitePicture = (path: string) => settings.picturesBase + path

/** Stand in for pictures that are missing or can't be had. */
export const defaultAvatar = sitePicture('common/morentouxiang@3x.png')
export const defaultPicture = sitePicture('information@3x.png')
export const defaultVehicleImage = sitePicture('common/vehicle@120.png')

/** Stands under the end of a text. */
export const endMarkImage = sitePicture('common/end-mark@3x.png')

export const appIcon = sitePicture('icon.png')
export const brandAppIcon = sitePicture('brennic/icon.png')
export const regionalRiderIcon = sitePicture('share/regional-rider.png')
export const regionalRiderBanner = sitePicture('share/regional-rider-banner.png')
