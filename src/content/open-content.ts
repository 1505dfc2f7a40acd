import { withQuery } from '@/frame/address'
import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { goTo, openInNewView } from '@/frame/page'
import { read } from '@/frame/server'
import type { Id } from '@/frame/server/read'

/** What it takes to open a piece of content. */
export interface ContentTarget {
  /** The content type code, such as "essay_detail". */
  type: string
  id?: Id
  /** The title that the opened page shows. */
  subject?: string
  /** With "routeshare". Link cards have it as their `id`. */
  travelId?: Id
  /** With "short_topic": its kind. */
  relatedType?: Id
  link?: Id
}

const at =
  (path: string) =>
  ({ id = '' }: ContentTarget) =>
    path + encodeURIComponent(id)

/** The web page that shows each kind of content. Kinds without one exist only in the app. */
const webPages: Record<string, (target: ContentTarget) => string> = {
  essay_detail: at('/details-article/'),
  moment_detail: at('/circle-article/'),
  topic_detail: at('/topic/'),
  thread_detail: at('/posts/'),
  travel_detail: at('/route/'),
  car_detail: at('/vehicle-details/'),
  second_hand_detail: at('/used-car-detail/'),
  hoop_detail: at('/circle-preview/'),
  person_detail: at('/home-page?id='),
  brand_detail: at('/brand-detail?id='),
  short_topic: ({ id, relatedType = 0 }) => withQuery('/topic-homepage', { id, relatedType }),
  routeshare: ({ travelId, id = '' }) => '/routeshare/' + encodeURIComponent(travelId || id),
}

/** What records without a title are opened under. */
const untitled = 'Velorn'

/** The brand page takes its title as `name`, and shows it as the brand's. */
const titleOf = ({ type, subject }: ContentTarget) =>
  type === 'brand_detail' ? { name: subject === untitled ? '' : subject } : { subject }

/** The host has no screen of its own for these: it gets the web page's address. */
const webPagesInApp = ['essay_detail', 'routeshare']

/** Opens a piece of content: the host's screen in the app, the web page in a browser. */
export function skipDetail(target: ContentTarget) {
  const page = webPages[target.type]?.(target)
  const address = page && withQuery(page, titleOf(target))
  if (window.isClient) {
    if (address && webPagesInApp.includes(target.type)) openInNewView(address)
    else AppCall.navigate({ ...target })
  } else if (address) {
    goTo(address)
  } else {
    openAppOrDownload()
  }
}

const firstText = (from: read.Raw, names: string[]) => names.map(name => read.text(from[name])).find(Boolean)

const firstId = (from: read.Raw, names: string[]) => names.map(name => read.id(from[name])).find(Boolean)

const openCampaign = (address = '', subject = '') => goTo(address && withQuery(address, { subject }))

/** Opens a content record of any type as a server gives it. */
export function skipContentDetail(record: object) {
  const from = read.record(record)
  const type = read.text(from.type)
  const address = firstText(from, ['link', 'linkUrl'])
  const subject = firstText(from, ['subject', 'title']) ?? untitled
  const id = firstId(from, ['relatedId', 'businessId', 'link', 'relatedid'])

  if (type === 'link') goTo(address ?? '')
  else if (type === 'activity') openCampaign(address, read.text(from.subject))
  else if (type === 'travel_detail') skipDetail({ type: 'routeshare', subject, travelId: id })
  else if (type === 'route_detail')
    skipDetail({ type: 'travel_detail', subject, id: firstId(from, ['relatedId', 'link', 'relatedid']) })
  else skipDetail({ type, subject, id })
}

/** Opens an advert banner, or a plain item that stands among banners. */
export function skipBannerDetail(banner: object) {
  const from = read.record(banner)
  const type = read.text(from.type)
  const target = read.text(from.content)
  const address = read.text(from.jumpLink)
  const subject = read.text(from.subject)

  if (type !== 'banner_detail')
    skipDetail({ type, subject: subject || untitled, id: firstId(from, ['id', 'relatedid']) })
  else if (target === 'link') goTo(address)
  else if (target === 'activity') openCampaign(address, subject)
  else skipDetail({ type: target, subject: subject || untitled, id: parseInt(address) || undefined })
}
