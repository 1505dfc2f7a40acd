import type { RouteLocationNormalizedLoaded } from 'vue-router'

const types: Record<string, string> = {
  posts: 'thread_detail',
  topic: 'topic_detail',
  'circle-article': 'moment_detail',
  route: 'moment_detail',
  routeshare: 'moment_detail',
  'vehicle-details': 'car_detail',
  'growth-news-detail': 'news_detail',
}

/** The content item that a page shows: what its comments and likes belong to. */
export function shownItem({ name, params }: RouteLocationNormalizedLoaded) {
  // A travelogue is one address for all its legs.
  const leg = name === 'routeshare' ? sessionStorage.getItem('routeId') : ''
  return { id: leg || String(params.id ?? '').replace(/(?!^)&.*/s, ''), idtype: types[String(name)] ?? 'essay_detail' }
}
