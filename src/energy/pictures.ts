/*
 * Builds the site's picture references for files in one shared folder.
 */
import { sitePicture } from '@/frame/ui/site-pictures'

export const energyPicture = (file: string) => sitePicture(`assets/energy/${file}`)

export const fanCirclePicture = energyPicture('koi-ring2.jpg')
