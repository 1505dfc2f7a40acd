import { answerOf, callByName, httpClient, read } from '@/frame/server'
import { readPictureGroup } from './model-pictures'

/** Pictures of a model. */
export const fetchModelImageGroups = (goodId: string) =>
  answerOf(httpClient.get('carport/goods/v2/imgs/groupByType', { params: { goodId } }), groups =>
    read.list(groups, readPictureGroup),
  )

/** Pictures of one version of a model. */
export const fetchModelImages = (goodId: string, carId: string) =>
  answerOf(callByName('fetchModelImages', { goodId, carId }), groups => read.list(groups, readPictureGroup))
