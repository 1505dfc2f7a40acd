import { element } from '@/content/article/element'
import { webOrigin } from '@/frame/server/bases'
import type { Id } from '@/frame/server/read'
import { AppCall } from '../app-call'
import type { VehicleName } from '../article'
import { track } from '../behaviour-log'

/** Opens one of the host's pages about a vehicle model. */
export function openCarDetail(id: Id, path: string, eventId: string, essayId: Id) {
  track(eventId, { id, type: 'car_detail', essayId })
  AppCall.navigate({ type: 'url_router_link', jumpUrl: `${webOrigin}/${path}` })
}

function linkGroup(id: Id, name: string, essayId: Id) {
  const link = (label: string, path: string, eventId: string) => {
    const created = element('a', 'zorbel-car-link', label)
    created.setAttribute('role', 'link')
    created.onclick = () => openCarDetail(id, path, eventId, essayId)
    return created
  }
  const group = document.createDocumentFragment()
  group.append(
    link(name, `garage/detail/${id}`, 'A_YJ0142004100'),
    ' (',
    link('图片', `garage/car_photo/${id}?k_tag=外观`, 'A_YJ0142004101'),
    ' | ',
    link('参数', `garage/parameter/${id}`, 'A_YJ0142004102'),
    ' )',
  )
  return group
}

/** The texts of a paragraph that stand in no link. */
function linkableTexts(paragraph: Element) {
  const texts: Text[] = []
  const walker = document.createTreeWalker(paragraph, NodeFilter.SHOW_TEXT)
  while (walker.nextNode()) {
    const node = walker.currentNode
    if (node instanceof Text && !node.parentElement?.closest('a')) texts.push(node)
  }
  return texts
}

const asPattern = (words: string) =>
  new RegExp(words.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/ /g, '[ \u00a0]'), 'i')

/** Where a name stands in the paragraph: as it is written, else without its blanks. */
function findMention(paragraph: Element, name: string) {
  for (const pattern of [asPattern(name), asPattern(name.replace(/\s/g, ''))]) {
    for (const node of linkableTexts(paragraph)) {
      const found = pattern.exec(node.data)
      if (found) return { node, start: found.index, length: found[0].length }
    }
  }
  return undefined
}

/** Links the first mention of a vehicle, by the first of its names that the paragraph holds. */
function linkMention(paragraph: Element, { id, names }: VehicleName, essayId: Id) {
  for (const name of names) {
    const mention = findMention(paragraph, name)
    if (!mention) continue
    const words = mention.node.splitText(mention.start)
    words.splitText(mention.length)
    words.replaceWith(linkGroup(id, name, essayId))
    return true
  }
  return false
}

/** Links each vehicle where the article first mentions it. */
export function linkVehicles(paragraphs: Iterable<Element>, vehicles: VehicleName[], essayId: Id) {
  const unlinked = new Set(vehicles)
  for (const paragraph of paragraphs) {
    for (const vehicle of unlinked) {
      if (linkMention(paragraph, vehicle, essayId)) unlinked.delete(vehicle)
    }
  }
}
