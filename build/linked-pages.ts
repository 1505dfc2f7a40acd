import type { Rolldown } from 'vite'

/**
 * The pages that visits begin with most often, from a shared link and with an empty cache, by their first path
 * segments. Every document carries the names of their modules, so the list stays short.
 */
const linkedPages: Record<string, Record<string, string>> = {
  main: {
    '/home': 'vehicles/pages/home.vue',
    '/vehicle-details': 'vehicles/pages/vehicle-details.vue',
    '/details-article': 'content/pages/details-article.vue',
    '/posts': 'content/pages/posts.vue',
    '/circle-article': 'circles/pages/circle-article.vue',
    '/used-car-detail': 'used/pages/used-car-detail.vue',
    '/mall/detail': 'mall/pages/mall-detail.vue',
    '/home-page': 'creators/pages/home-page.vue',
  },
  campaign: {
    '/zt/2022/4/27/main-venue-template': 'activities/pages/main-venue-template.vue',
  },
}

/** The files of a chunk and of all that it imports. */
export function filesOf(chunk: Rolldown.OutputChunk, chunks: Rolldown.OutputChunk[]) {
  const files = new Set([chunk.fileName])
  for (const file of files) chunks.find(({ fileName }) => fileName === file)?.imports.forEach(next => files.add(next))
  return [...files]
}

/** A script for the head that fetches the modules of a linked page while the frame is still on its way. */
export function linkedPageScript(entry: string, chunks: Rolldown.OutputChunk[], namedAlready: string[]) {
  const pages = Object.entries(linkedPages[entry]).map(([path, source]) => {
    const chunk = chunks.find(({ moduleIds }) => moduleIds.some(id => id.endsWith(`/src/${source}`)))
    if (!chunk) throw new Error(`The linked page ${source} is not in the build.`)
    return [path, filesOf(chunk, chunks).filter(file => !namedAlready.includes(file))]
  })
  return `${JSON.stringify(pages)}.forEach(([path, files]) => {
    if (!(location.pathname + '/').startsWith(path + '/')) return
    for (const href of files)
      document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }))
  })`
}
