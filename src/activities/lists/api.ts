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

/** The template of each type of a brand's campaigns, by its route's name. The other types have none. */
const BrandActivityType: Partial<Record<string, string>> = {
  0: 'defining-templates',
  3: 'BigClientele5',
  4: 'subject-template-new',
  5: 'MainVenueTemplate',
  6: 'UgcMainVenueTemplate',
}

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
    return activities.length ? activities : undefined
  })
