/*
 * Publishes two kinds of activity for riders' own posts: one where posts collect votes and one
 * where they collect likes. `activity` builds the shared base; `withVotes` and `withLikes` spread
 * it and add sections whose keys do not occur in the base, so nothing is overwritten. Both return
 * a campaign whose `config` is asked on every request, which keeps the end time at the same
 * distance from now.
 */
import type { Example } from '../../call.ts'
import { palettes } from '../../drawings/campaign.ts'
import { vehicleCards } from './main-venue.ts'
import { artwork, daysFromNow, publish } from './publish.ts'

const rules =
  '<p><b>参与方式</b></p><p>发布一条骑行动态或视频，审核通过即可参赛。</p><p><b>评选办法</b></p><p>按活动结束时的排名评出一、二等奖，刷票将取消资格。</p>'

/** What the page with votes and the venue with likes have in common. */
function activity(name: string, subtitle: string, palette: 'ocean' | 'forest', endsInDays: number) {
  const { ground, sky, card, accent } = palettes[palette]
  // The address stands under `img` here, not `imgUrl` as in the main venue's blocks, so the two
  // helpers are not interchangeable.
  const picture = (kind: string, ...words: string[]) => ({
    type: 'img',
    name: words[0],
    img: artwork(kind, palette, ...words),
  })
  // Colours for the car block at the end of `showData`, which adds the ninth to the seventeenth
  // model as cards from `vehicleCards`.
  const cars = {
    type: 'car',
    img: '',
    nameColor: '#ffffff',
    priceColor: accent,
    otherColor: '#d5dde8',
    buttonFontColor: ground,
    cardButtonColor: accent,
  }
  return {
    basicConfiguration: { pageName: name, activeName: name, bgColor: ground, endTime: daysFromNow(endsInDays) },
    rule: { ruleDesc: rules, ruleBg: card },
    detailedConfiguration: { number: '8', bgColorOne: card, bgColorTwo: '#ffffff', fontColor: sky },
    share: { isOpen: true, shareTitle: name, shareDesc: subtitle, shareButtonBg: accent, shareButtonColor: ground },
    publishConfiguration: {
      buttonTitle: '立即参与',
      buttonBg: accent,
      buttonTitleBg: ground,
      ruleName: '投稿须知',
      ruleDesc: '<p>作品须为原创，画面中请佩戴头盔。</p>',
    },
    relatesInformation: { carLabels: [{ labelId: 1 }, { labelId: 2 }], hoopIds: [81] },
    showData: [
      picture('poster', name, subtitle, '投稿赢全盔和骑行服'),
      { type: 'content' },
      {
        type: 'swipe',
        list: [
          {
            type: '1',
            living: true,
            uv: 23_600,
            name: '评委直播',
            img: artwork('cover', 'night', '评委直播', '今晚八点 点评佳作'),
            link: '/details-article/301',
          },
          {
            type: '2',
            name: '拍摄攻略',
            img: artwork('cover', 'desert', '拍摄攻略', '手机也能拍大片'),
            link: '/details-article/303',
          },
        ],
      },
      picture('heading', '同款座驾'),
      {
        ...cars,
        rowNum: '3',
        numberRows: '1',
        displayButton: '展开更多',
        collapseButton: '收起',
        fontColor: '#ffffff',
        bottonColor: card,
        list: vehicleCards(8, 9),
      },
    ],
  }
}

/**
 * `endsInDays` may be a fraction or negative: 3.2 ends in 76.8 hours, 0.2 in 4.8 hours, and -2
 * ended two days ago.
 */
const withVotes = (endsInDays: number) => ({
  config: () => ({
    ...activity('最美骑行路', '晒出你心里的那条路', 'ocean', endsInDays),
    award: [{ awardName: '一等奖', prizeName: '碳纤维全盔', awardInfo: [1, 2, 3] }],
    contentShare: {
      isOpen: true,
      shareTitle: '帮我投一票',
      shareDesc: '我在参加最美骑行路',
      shareBgImage: artwork('cover', 'ocean', '帮我投一票', '最美骑行路评选'),
      bottomBgColor: palettes.ocean.ground,
      shareButtonText: '打开App为TA投票',
    },
    detailConfig: {
      noteCopyConfig1: '邀请好友投票，冲进前三赢大奖',
      noteCopyConfig2: '恭喜获奖，请在7天内填写领奖信息',
      noteCopyConfig3: '奖品将在15个工作日内寄出',
      contentListBackColor: '#f5f6f8',
    },
  }),
})

/**
 * A tab's name is also the file name of its two pictures, plain and selected, so a renamed tab
 * needs both pictures under the new name.
 */
const tabs = (...names: string[]) =>
  names.map(tabName => ({
    tabName,
    img: `/static/img/venue-tab/plain/${tabName}.png`,
    selectedImg: `/static/img/venue-tab/selected/${tabName}.png`,
  }))

/**
 * Must be the palette that `withLikes` passes to `activity`, or the sort bar and like buttons
 * would no longer match the rest of the page. `activity` has locals of the same names, so these
 * constants do not reach it.
 */
const { ground, card, accent } = palettes.forest

/**
 * `tabList` has the two tabs that `number` states; `tabAllList` puts the results tab in front of
 * the same two.
 */
const withLikes = (endsInDays: number) => ({
  config: () => ({
    ...activity('山野影像赛', '把山风拍给大家看', 'forest', endsInDays),
    tab: {
      isOpen: true,
      number: 2,
      tabList: tabs('全部投稿', '我的投稿'),
      tabAllList: tabs('评奖结果', '全部投稿', '我的投稿'),
    },
    content: {
      sortBgColor: card,
      sortFontColor: '#ffffff',
      sortSelectedBgColor: accent,
      sortSelectedFontColor: ground,
      clickButtonColor: accent,
      likedFontColor: ground,
    },
  }),
})

/** The reader's part in each of them stands in `ugc-submissions.ts`. */
export const sharedCalls = publish({
  3211: withVotes(3.2),
  3212: withVotes(-2),
  3213: withVotes(0.2),
  3214: withVotes(3.2),
  3221: withLikes(6.5),
  3222: withLikes(-2),
})

const page = '/zt/2024/4/ugc-activity-template?activityId='
const venue = '/zt/2023/10/main-venue-template?activityId='
const shared = '/zt/2024/4/ugc-activity-share?activityId=3211&essayId=32002&share=true'

/**
 * Some addresses appear again with another client or login, since what is shown depends on the
 * reader as well as on the id. 3211 and 3214 even have equal configurations.
 */
export const examples: Example[] = [
  { address: `${page}3211`, shows: '投稿活动' },
  { address: `${page}3211`, shows: '投稿活动：已投稿，去拉票', as: 'android', loggedIn: true },
  { address: `${page}3212`, shows: '投稿活动：已结束，填写领奖信息', as: 'ios', loggedIn: true },
  { address: `${page}3213`, shows: '投稿活动：最后一天，还未投稿', as: 'android', loggedIn: true },
  { address: `${page}3214`, shows: '投稿活动：审核未通过', as: 'android', loggedIn: true },
  { address: shared, shows: '投稿分享页' },
  { address: shared, shows: '投稿分享页：为TA投票', as: 'android', loggedIn: true },
  { address: '/zt/2024/4/ugc-voting-list?activityId=3211', shows: '投票榜', as: 'android', loggedIn: true },
  { address: `${venue}3221`, shows: '投稿会场' },
  { address: `${venue}3221`, shows: '投稿会场：可点赞', as: 'android', loggedIn: true },
  { address: `${venue}3222`, shows: '投稿会场：评奖结果', as: 'ios', loggedIn: true },
]
