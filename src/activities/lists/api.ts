/*
 * Fetches two campaign lists and reduces each row to the fields a list shows. Past specials are
 * asked for page by page, while a brand's campaigns are asked for by brand alone and also carry
 * the path of their template page.
 */
import { answerOf, apiBase, callByName, httpClient, read, rowsOf } from '@/frame/server'

export const pastSpecialsPerPage = 20

export const fetchPastSpecials = (page: number) =>
  rowsOf(
    httpClient.get(`${apiBase.ACTIVITY}action/info/special/past`, {
      params: { page, limit: pastSpecialsPerPage, section: 1 },
    }),
    row => {
      const { activityId, imgUrl } = read.record(row)
      return { activityId: read.asSent(activityId), imgUrl: read.text(imgUrl) }
    },
  )

/** The page of each type of a brand's campaigns. The other types have none. */
const BrandActivityType: Partial<Record<string, string>> = {
  0: '/zt/2018/12/defining-templates',
  3: '/zt/2021/5/7/big-clientele',
  4: '/zt/2022/4/1/subject-template-new',
  5: '/zt/2022/4/27/main-venue-template',
  6: '/zt/2023/10/main-venue-template',
}

/**
 * The type is looked up as text, so '3' gives the path '/zt/2021/5/7/big-clientele'. A type that
 * isn't in the table leaves `template` undefined, and a caller must expect that.
 */
function readBrandActivity(row: unknown) {
  const raw = read.record(row)
  return {
    activityId: read.asSent(raw.activityId),
    activityName: read.text(raw.activityName),
    coverImg: read.text(raw.coverImg),
    carBrandName: read.text(raw.carBrandName),
    template: BrandActivityType[read.text(raw.activityType)],
  }
}

export type BrandActivity = ReturnType<typeof readBrandActivity>

export const fetchBrandActivities = (carBrandId: string) =>
  answerOf(callByName('fetchBrandActivities', { carBrandId }), rows => {
    const activities = read.list(rows, readBrandActivity)
    return read.nonEmpty(activities)
  })
