import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { queryText } from '../address'

const types: Record<string, string> = {
  home: '0',
  posts: 'thread_detail',
  topic: 'topic_detail',
  'topic-homepage': 'short_topic',
  routeshare: 'travel_detail',
}

/** What the share bars report of the page that they stand on. */
export const sharedPage = ({ name, params }: RouteLocationNormalizedLoaded) => ({
  id: queryText(params.id) || '0',
  type: types[String(name)] ?? 'car_detail',
  tag: document.title,
})

/** The bars' variant for regional riders. */
export const isRegionalRider = () => Boolean(sessionStorage.getItem('isReght'))
