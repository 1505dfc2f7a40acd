/*
 * Tells clients which advert positions their pages have and gives the advert for a position. The
 * position map is built once from the counts per page, and both calls draw on the same list of
 * running adverts.
 */
import type { Area } from '../../call.ts'

const running = [
  {
    id: 9001,
    advertPlat: 'own',
    coverImage: '/static/img/adverts/helmets.png',
    linkTypeDetail: 'link',
    linkUrl: '/static/download.html',
  },
  {
    id: 9002,
    advertPlat: 'own',
    coverImage: '/static/img/adverts/insurance.png',
    linkTypeDetail: 'mini_program',
    linkUrl: '',
  },
  { id: 9003, advertPlat: 'partner', coverImage: '/static/img/adverts/tyres.png', linkTypeDetail: 'link', linkUrl: '' },
]

/** Client pages with adverts, and how many positions each has. */
const positions: Record<string, number> = {
  160: 2,
  180: 3,
  201: 1,
  239: 2,
  241: 2,
  246: 1,
  247: 3,
  248: 1,
  249: 3,
  258: 2,
}

const positionMap = Object.fromEntries(
  Object.entries(positions).map(([clientPage, count]) => {
    // Positions count from 1, and a page can't get more of them than there are running adverts.
    const entries = running
      .slice(0, count)
      .map(({ id }, index) => ({ position: index + 1, entityList: [{ id: id - 10 }], refreshCount: 1 }))
    return [clientPage, { banner: entries }]
  }),
)

/**
 * Position 2 takes the slice from 1 to 2, the second advert. A position beyond the list gives an
 * empty one.
 */
export const calls: Area = {
  'GET web/fetchAdvertPositions': () => positionMap,
  'GET web/fetchAdverts': ({ query: { position } }) => running.slice(Number(position) - 1, Number(position)),
}
