/*
 * Builds the data of six campaigns from the sandbox's models and drawn artwork, and hands them to
 * publish under their ids. Two functions make campaigns of one kind each, and their arguments hold
 * what sets one campaign apart from another: a form's overrides, or the id, the name and the
 * models on offer. The calls beside them answer a campaign's status and a brand's list of
 * activities, and the examples open the campaigns in different states.
 */
import type { Area, Example } from '../../call.ts'
import { models } from '../../data/vehicles.ts'
import { palettes } from '../../drawings/campaign.ts'
import { artwork, daysFromNow, publish } from './publish.ts'
import { hasPrizes } from './sign-ups.ts'

/** The campaigns of brand 1 that collect sign-ups: block pages, factory campaigns and the reserve price. */
const { brand } = models[0]
/**
 * At most three, the first model among them. The brand is compared by identity, so models must
 * share one brand object; an equal copy would drop out.
 */
const brandModels = models.filter(model => model.brand === brand).slice(0, 3)
const film = { link: '/static/video/ride.mp4', img: '/static/img/moment/valley.jpg' }
const gifts = [
  ['一等奖', '全盔一顶'],
  ['二等奖', '骑行手套'],
  ['三等奖', '保养套餐'],
]

/**
 * The form's fields come last into the sign-up block, so they win over the defaults: 2972 turns
 * triggerShowFrom from true to false, and 2973 adds an update time that lies a day back.
 */
function blockCampaign(form: object) {
  const { ground, card, accent } = palettes.ocean
  const picture = (kind: string, ...words: string[]) => ({ type: 'img', imgUrl: artwork(kind, 'ocean', ...words) })
  const blocksWith = (signUpForm: object) => [
    picture('poster', '新车首试日', `${brand.brandName}邀你抢先上路`, '报名即有机会赢好礼'),
    {
      type: 'countdown',
      BgColor: ground,
      titleColor: '#ffffff',
      inputBgColor: accent,
      inputColor: ground,
      subtitleColor: '#b8c9ea',
    },
    signUpForm,
    picture('heading', '报名好礼'),
    {
      type: 'award',
      num: '3',
      goodList: gifts.map(([rank, name]) => ({
        name,
        imgUrl: artwork('prize', 'ocean', rank, name),
        linkUrl: '/details-article/301',
      })),
    },
    picture('heading', '新车抢先看'),
    { type: 'video', name: '新车短片', videoUrl: film.link, imgUrl: film.img },
    picture('sheet', '参与方式', '填写姓名和手机号完成报名', '等待门店来电，约定试驾时间', '到店试驾，现场抽取好礼'),
    { ...picture('button', '了解新车'), name: '了解新车', linkUrl: `/vehicle-details/${models[0].goodId}` },
  ]
  // Mind the spelling when overriding: some keys have Befor and others befor, and a key in the
  // wrong case would be added beside the default instead of replacing it.
  const blocks = blocksWith({
    type: 'from',
    sginUpConfigName: ['姓名', '手机号'],
    triggerShowFrom: true,
    triggerShowFromImgUrl: artwork('button', 'ocean', '立即报名'),
    sginUpConfigTip: '立即报名',
    sginUpBeforTitle: '报名成功，请留意门店来电',
    sginUpBeforButtonTitle: '已报名',
    sginUpbeforUpdateButtonTitle: '查看中奖名单',
    sginUpBeforLinkUrl: '/details-article/301',
    successTipConfigImgUrl: artwork('prize', 'ocean', '报名成功', '点击查看试驾须知'),
    successTipConfigLinkUrl: '/details-article/301',
    colorBgColor: card,
    colorSignUpScuccessTitleColor: accent,
    colorTitleColor: '#ffffff',
    colorInputBgColor: ground,
    colorInputColor: '#ffffff',
    changeMobileColor: accent,
    colorNoSignButtonTitleColor: ground,
    colorNoSignButtonBgColor: accent,
    colorSignButtonTitleColor: '#ffffff',
    colorSignButtonBgColor: '#3c5c96',
    colorUpdateButtonBgColor: '#1463d6',
    ...form,
  })
  // The end time is worked out whenever config is called and so lies 6.3 days ahead of that
  // moment; the blocks are built once. The data before and after signing up is the same array, so
  // a change to one would show in both.
  return {
    config: () => ({
      activeInfo: { pageName: '新车首试日', bgCorlor: ground, endTime: daysFromNow(6.3) },
      signAfterData: blocks,
      signBeforeData: blocks,
      circleData: { circleId: 81, circleStatus: true, circleImgage: artwork('badge', 'ocean', '车友', '圈子') },
      shareData: {
        shareTitle: '新车首试日',
        shareDesc: '报名试驾，赢全盔',
        shareButtonBg: accent,
        shareButtonColor: ground,
      },
    }),
  }
}

/**
 * The id serves only to ask hasPrizes, so it must be the key under which the campaign is
 * published; with another, the button's text and the prizes would follow a different campaign.
 */
function factoryCampaign(id: string, name: string, offered: typeof models) {
  const { ground, accent, sky } = palettes.festive
  // Three gifts take positions 1, 3 and 5. The pictures are chosen by index, so a fourth gift
  // needs a fourth name in that list.
  const prizeList = gifts.map(([activeName, title], index) => ({
    position: index * 2 + 1,
    prizeId: index + 1,
    activeName,
    title,
    image: `/static/img/goods/${['helmet', 'gloves', 'oil'][index]}.png`,
  }))
  // The sign-up offers just the models passed in, but the carousel shows all of brandModels: 2982
  // offers one and shows up to three. Without prizes, prizeConfigInfo is there but falsy.
  const config = {
    factoryConfigInfo: {
      activeName: name,
      bgColor: ground,
      TitleImage: artwork('poster', 'festive', name, `${brand.brandName}全系 到店有礼`, '留资即享购车补贴'),
      activeJumpUrl: `/brand-detail?id=${brand.brandId}`,
      fileList: [
        { url: artwork('heading', 'festive', '热门车型') },
        {
          url: artwork(
            'sheet',
            'festive',
            '三重礼遇',
            '到店试驾，领取骑行面罩',
            '下订即送首次保养',
            '旧车置换，最高补贴两千元',
          ),
          title: '三重礼遇',
          jumpUrl: '/details-article/301',
        },
      ],
    },
    signUpConfigInfo: {
      carList: offered.map(({ goodId, goodName }) => ({ goodsId: goodId, value: `${brand.brandName} ${goodName}` })),
      signUpButtonText: hasPrizes(id) ? '报名抽好礼' : '预约试驾',
      signUpButtonColor: '#ffffff',
      signUpButtonBg: sky,
    },
    carouseList: [
      {
        position: '2',
        image: brandModels.map(({ goodId, goodName }) => ({
          url: artwork('slide', 'festive', goodName, '现车到店'),
          title: goodName,
          jumpUrl: `/vehicle-details/${goodId}`,
        })),
      },
    ],
    videoList: [{ position: '4', video: film }],
    shareConfigInfo: { shareTitle: name, shareText: '到店有礼', shareButtonBg: accent, shareButtonColor: ground },
    prizeConfigInfo: hasPrizes(id) && { prizeList, prizeText: '<p>报名成功即可抽奖，奖品由门店发放。</p>' },
  }
  return { config }
}

/**
 * The cars on offer are the versions of the first model, one entry each; the two shops share one
 * text, parted by a comma.
 */
const reservePrice = {
  config: {
    pageInfo: {
      pageName: '底价抢购',
      bgColor: palettes.desert.ground,
      actCover: artwork('poster', 'desert', '底价抢购周', '厂家直降 门店现车', '留下电话 即刻获取底价'),
    },
    shopQueryPrice: {
      shopId: '8001,8002',
      carList: models[0].versions.map(({ carId, goodsCarName }) => ({
        id: carId,
        content: `${models[0].goodName} ${goodsCarName}`,
      })),
    },
  },
  share: {
    title: '底价抢购周',
    desc: '厂家直降',
    url: 'https://m.velorn.example/zt/2018/12/defining-templates?activityId=2991',
  },
}

export const sharedCalls = publish({
  2971: blockCampaign({}),
  2972: blockCampaign({ mobileLogic: 2, triggerShowFrom: false }),
  2973: blockCampaign({ sginUpbeforUpdateStatus: true, sginUpBeforUpdateTime: daysFromNow(-1) }),
  2981: factoryCampaign('2981', '焕新购车节', brandModels),
  2982: factoryCampaign('2982', '试驾抽好礼', brandModels.slice(0, 1)),
  2991: reservePrice,
})

/**
 * An id may stand here twice: 3201 has two entries that differ in palette and words, so the id
 * alone doesn't tell entries apart. The type is a number or, for 2981, text.
 */
const brandActivities: [
  activityId: number,
  activityType: number | string,
  name: string,
  palette: string,
  words: string,
][] = [
  [2971, 4, '新车首试日', 'ocean', '报名试驾，赢全盔'],
  [2981, '3', '焕新购车节', 'festive', '全系到店有礼'],
  [2961, 0, '城市夜骑季', 'night', '把晚风装进头盔'],
  [3201, 5, '超级骑行节', 'desert', '主会场'],
  [2990, 1, '车主答谢会', 'forest', '敬请期待'],
  [3201, 5, '超级骑行节', 'night', '百款新车，一站逛遍'],
  [3221, 6, '山野影像赛', 'forest', '把山风拍给大家看'],
]

/**
 * Query values are text, hence String around the brand's id. Another brand, or none, gets an empty
 * list and not a refusal.
 */
export const calls: Area = {
  // Campaign 2983 has ended.
  'GET web/fetchFactoryActivityStatus': ({ query }) => (query.activityId === '2983' ? 3 : 2),
  'GET web/fetchBrandActivities': ({ query }) =>
    (query.carBrandId === String(brand.brandId) ? brandActivities : []).map(
      ([activityId, activityType, name, palette, words]) => ({
        activityId,
        activityType,
        activityName: `${name}：${words}`,
        coverImg: artwork('cover', palette, name, words),
        carBrandName: brand.brandName,
      }),
    ),
}

const blocks = '/zt/2022/4/1/subject-template-new?activityId='
const factory = '/zt/2021/5/7/big-clientele?activityId='
const price = '/zt/2018/12/defining-templates-price?activityId=2991'

/**
 * The price page stands here twice with one address; only the login and the surroundings set its
 * states apart.
 */
export const examples: Example[] = [
  { address: `${blocks}2971`, shows: '报名活动' },
  { address: `${blocks}2972`, shows: '报名活动：表单收起，用账号手机号', as: 'android', loggedIn: true },
  { address: `${blocks}2973`, shows: '报名活动：已报名，可查看名单', as: 'ios', loggedIn: true },
  { address: `${factory}2981`, shows: '厂商活动' },
  { address: `${factory}2982`, shows: '厂商活动：报名后抽奖', as: 'android', loggedIn: true },
  { address: price, shows: '底价抢购' },
  { address: price, shows: '底价抢购：已登录', as: 'ios', loggedIn: true },
  { address: `/zt/2023/12/brand-activity-list?brandId=${brand.brandId}`, shows: '品牌活动', as: 'android' },
  { address: '/zt/2023/12/brand-activity-list?brandId=2', shows: '品牌活动：暂无活动' },
]
