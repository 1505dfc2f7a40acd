import { existsSync } from 'node:fs'
import { join } from 'node:path'

const kinds = ['ts', 'vue', 'css', 'mjs']

/** Matches the files of a folder by their names, which are separated by blanks. A name without a file is an error. */
function files(folder: string, names: string) {
  const given = names.trim().split(/\s+/)
  const home = join(import.meta.dirname, folder.startsWith('src/') ? '..' : '../node_modules', folder)
  const lost = given.filter(name => !kinds.some(kind => existsSync(join(home, `${name}.${kind}`))))
  if (lost.length) throw new Error(`build/joined-modules.ts names what ${folder} doesn't hold: ${lost.join(', ')}`)
  return `${folder}/(${given.join('|')})\\.(${kinds.join('|')})`
}

const group = (name: string, ...patterns: string[]) => ({ name, test: new RegExp(patterns.join('|')) })

/** What both entries start with, and what most pages use. Every page pays for what is named here. */
export const frame = group(
  'frame',
  files('src/frame', 'start/guard-storage start/router start/start pages/routes'),
  files(
    'src/frame/page',
    `page-head detail DetailView paged-list PagedList gradually submit optional latest timers loading-mask login-gate
    host-answer debounce handed-session hand-over pictures scroll-to-place`,
  ),
  files('src/frame/ui', 'Icon site-pictures status-bar theme'),
)

/**
 * Small modules that pages load together. A browser fetches six files at a time, so one file is faster than many,
 * and compresses better. A group also takes what its modules import, unless an earlier group has it.
 */
export const loadedTogether = [
  group(
    'small-parts',
    files('src/frame', 'in-time ui/Price ui/copy form/TickMark sms-code/mobile'),
    files('src/frame/page', 'countdown customer-service dial long-press'),
  ),
  group('markup', files('src/frame/markup', 'index RichText sanitise')),
  group('share-bars', files('src/frame/open-app', 'shared-page CShareTop CShareBottom')),
  group('layers', files('src/frame/ui', 'PageLayer BottomSheet CentreDialog')),
  group('header', files('src/frame/ui', 'HeaderNav HeaderIcon')),
  group('order-parts', files('src/frame/ui', 'StateHeader GoodsLine PriceSum FactCard ActionBar')),
  group('tabs', files('src/frame/ui', 'TabList TabBar')),
  group('form', files('src/frame/form', 'FormGroup FormRow TextRow SubmitBar checks')),
  group(
    'kit',
    'vant/es/utils/',
    files('vant/es/style', 'base'),
    files('vant/es/composables', 'use-expose use-touch use-route on-popup-reopen'),
  ),
  group('kit-swipe', 'vant/es/swipe(-item)?/'),
  group('content-cards', files('src/content', 'author certification-marks feed-card label open-content video-size')),
  group(
    'content-calls',
    files('src/content', 'api like follow comment-writer components/CCommentDetail outside-players'),
  ),
  group('content-author', files('src/content/components', 'CDetailUser CBtnAttention RiderAvatar')),
  group('content-card-parts', files('src/content/components/cards', 'CardPicture CardTitle')),
  group('content-body', files('src/content/components', 'COuterChain CCircleImg PlainText LinkBox')),
  group('content-foot', files('src/content/components', 'CCommentList CRelativeRecommend')),
  group(
    'campaign-page',
    files('src/activities', 'campaign look shuffle'),
    files('src/activities/components', 'CampaignPage CampaignBar LinkedPicture'),
  ),
]
