import { sitePicture } from '@/frame/ui/site-pictures'

export const activityPicture = (name: string) => sitePicture(`assets/activity/${name}`)

/** A configured picture as the value of `background-image`. */
export const backgroundOf = (picture: string) => (picture ? `url(${JSON.stringify(picture)})` : '')
