/*
 * Builds the address of an activity picture from its file name.
 */
import { sitePicture } from '@/frame/ui/site-pictures'

export const activityPicture = (name: string) => sitePicture(`assets/activity/${name}`)
