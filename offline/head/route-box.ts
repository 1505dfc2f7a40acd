/*
 * Builds the section with the route's map and its two ends. A tap on the map opens its picture in
 * the viewer; a tap on an end is logged and then handed to the host with that end's address and
 * coordinates.
 */
import { element } from '@/content/article/element'
import { packaged } from '@/frame/ui/packaged'
import { AppCall } from '../app-call'
import type { Article, RouteEnd } from '../article'
import { track } from '../behaviour-log'
import { packagePicture, zorbelImg } from '../picture'
import { showOnePicture } from '../picture-viewer'

function endLine(name: string, { address, longitude, latitude, distanceKm }: RouteEnd, id: Article['id']) {
  // Both pins are built and differ by class, so nothing here depends on day or night. An empty
  // distance adds no element.
  const line = element(
    'button',
    'end',
    element('span', 'end-name', name),
    element('span', 'address ellipsis', address),
    packagePicture('pin by-day', 'location'),
    packagePicture('pin by-night', 'location-black'),
    distanceKm && element('span', 'distance', `${distanceKm} km`),
  )
  line.onclick = () => {
    track('A_30806004332', { reality_id: id })
    AppCall.showMapNavigation({ address, longitude, latitude })
  }
  return line
}

/** The ridden route on its map. A tap on one of its ends navigates there. */
export function routeBox({ id, route }: Article) {
  // readArticle rounds down to whole kilometres, so a route of 999 metres has 0 and shows no
  // total, while 1999 metres show as 1 km.
  const map = element(
    'button',
    'map',
    zorbelImg('picture', route.picture, 'information@3x'),
    route.kilometres ? element('span', 'total', `总里程: ${route.kilometres} km`) : '',
    packagePicture('look', 'icon-look', '查看大图'),
  )
  map.onclick = () => showOnePicture(packaged(route.picture) ?? '')
  return element('section', 'route', map, endLine('起点', route.start, id), endLine('终点', route.end, id))
}
