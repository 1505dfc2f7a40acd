/*
 * Lists the insurance products with their page path, picture, name and description; three of the
 * names come from the settings.
 */
import { settings } from '@/frame/settings'

/**
 * Shared by the first and the last product, so a new wording shows in both.
 */
const accidentCover = '基础驾乘人员人身意外险，可按天投保或按年投保。'

/** The products' pages are in no route table: the app opens them. */
export const products = [
  {
    path: '/Insurance/knight',
    picture: '2019/11/knight.png',
    name: settings.insuranceAccidentProduct,
    about: accidentCover,
  },
  {
    path: '/Insurance/magic-guard',
    picture: '2019/11/Magicstar.png',
    name: settings.insuranceBasicProduct,
    about: '侧重骑手自身安全与对他人的赔偿责任。',
  },
  {
    path: '/Insurance/magic-star',
    picture: '2019/11/Demon.png',
    name: settings.insuranceTheftProduct,
    about: '防盗抢+骑行意外险+三者责任险。',
  },
  { path: '/Insurance/extended-quality', picture: '2019/11/quality.png', name: '质量延保服务', about: accidentCover },
]
