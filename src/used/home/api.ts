/*
 * Fetches adverts, search keywords and the unread message count. For the adverts, `collectAdverts`
 * calls `findAdvertDetail` round after round, passing on the first id of the previous answer as
 * `lastId`, and joins the batches in the order they came.
 */
import { answerOf, callByName, httpClient, read } from '@/frame/server'
import { deviceData } from '@/frame/session'
import { settings } from '@/frame/settings'

function readAdvert(raw: unknown) {
  const { id, coverImage, linkType, linkTypeDetail, linkUrl } = read.record(raw)
  return {
    id: read.text(id),
    coverImage: read.text(coverImage),
    /** `linkUrl` is an address; otherwise it is the id for the host's screen `linkTypeDetail`. */
    isLink: read.number(linkType) === 1,
    linkTypeDetail: read.text(linkTypeDetail),
    linkUrl: read.asSent(linkUrl),
  }
}

export type HomeAdvert = ReturnType<typeof readAdvert>

/**
 * `lastId` is what moves the rotation on from round to round. A device without an id uses the one
 * from the settings.
 */
const findAdvertDetail = (lastId: string) =>
  answerOf(
    httpClient.get('forum/public/advert/findDetail', {
      params: {
        clientPage: 53,
        lastId,
        position: 1,
        provinceName: '江苏省',
        deviceId: deviceData().deviceId || settings.advertFallbackDeviceId,
        ip: settings.advertRequestIp,
      },
    }),
    payload => read.list(payload, readAdvert),
  )

/**
 * Bounds the loop in case no advert comes again; what has been collected by then is still
 * returned.
 */
const mostAdvertRounds = 10

/** The server hands out its adverts in rotation: all are known once one comes again. An empty answer withdraws them. */
export async function collectAdverts() {
  const collected: HomeAdvert[] = []
  let lastId = ''
  for (let round = 0; round < mostAdvertRounds; round++) {
    const adverts = await findAdvertDetail(lastId)
    // This holds in later rounds too: the batches collected before are given up.
    if (!adverts.length) return []
    lastId = adverts[0].id
    // Only the first advert of an answer is compared. If the answers begin with ids 5, 8 and 5,
    // the third ends the loop and isn't added, which leaves two batches.
    if (collected.some(({ id }) => id === lastId)) break
    collected.push(...adverts)
  }
  return collected
}

export const listUsedCarKeywords = () =>
  answerOf(
    httpClient.get('transaction/dezurSecondHandCarKeyWordController/listKeyWord', { params: { type: 2 } }),
    payload =>
      read
        .list(payload, read.record)
        .map(({ keyWord, brandId }) => ({ keyWord: read.text(keyWord), brandId: read.asSent(brandId) })),
  )

/**
 * Derived from the request's result, so it follows the mapping above.
 */
export type BrandKeyword = Awaited<ReturnType<typeof listUsedCarKeywords>>[number]

/** Unread messages of all kinds together. */
export const fetchMessageCounts = (uid: string | number) =>
  answerOf(callByName('fetchMessageCounts', { uid }), payload => {
    const { normMessageCnt, sysMsgCnt } = read.record(payload)
    // A missing count reads as 0: `normMessageCnt` 3 without `sysMsgCnt` gives 3.
    return read.number(normMessageCnt) + read.number(sysMsgCnt)
  })
