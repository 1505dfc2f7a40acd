/*
 * Publishes the campaign subjects and the list of their covers. Subject 2901 is written out by
 * `flatSubject`, with everything under one `conf`; the others go through `moduleSubject`, which
 * turns a tuple of id, name, subtitle, palette and days into separate modules. `listed` holds
 * these tuples and feeds both `publish` and `covers`, so a tuple added there is served and shown
 * in the list at once. Configurations are functions and get fresh dates on every request, while
 * shares, cars and covers are built once at load.
 */
import { page, type Area, type Example } from '../../call.ts'
import { modelRow, models } from '../../data/vehicles.ts'
import { palettes } from '../../drawings/campaign.ts'
import { artwork, daysFromNow, publish, type Campaign } from './publish.ts'
import { newsIds } from './subject-feeds.ts'

type Palette = keyof typeof palettes

const address = (id: number) => `/zt/2018/12/defining-templates?activityId=${id}`
const photo = (name: string) => `/static/img/moment/${name}.jpg`
const light = (words: string) => `<p style="color: #ffffff">${words}</p>`
const byId = (id: number) => ({ id })

/**
 * The address already has a query, so the flag is appended with `&`. For 2901 the id is repeated
 * by hand and must match its key in `publish`.
 */
const shareOf = (id: number, title: string, palette: Palette) => ({
  title,
  desc: '和车友一起出发，名额有限',
  image: artwork('cover', palette, title),
  url: `https://m.velorn.example${address(id)}&share=true`,
})

/**
 * Spread into `conf` by the flat subject but into `pageInfo` by the modules, so a renamed key
 * affects both layouts.
 */
function buttonColours(palette: Palette) {
  const { accent, ground, card, sky } = palettes[palette]
  return {
    ableBtnBgColor: accent,
    ablebtnColor: ground,
    unableBtnBgColor: card,
    unablebtnColor: '#ffffff',
    applybtnBgColor: accent,
    applybtnColor: ground,
    downBtnBgColor: sky,
    btnColor: '#ffffff',
    releaseBtnBgColor: sky,
    rebtnColor: '#ffffff',
  }
}

/**
 * Models 1 to 3, counted from 0. The array is shared by every result of `flatSubject`, so it must
 * not be changed in place.
 */
const carList = models.slice(1, 4).map(model => {
  const { goodId, brandName, goodName, goodPic, minPrice, maxPrice } = modelRow(model)
  return {
    id: goodId,
    relationType: 'car_detail',
    content: `${brandName} ${goodName}`,
    img: goodPic,
    minPrice,
    maxPrice,
  }
})

/**
 * Handed to `publish` as a function, not as its result, so that `applyStart` and `applyEnd` stay
 * five days back and twenty days ahead however long the process runs.
 */
function flatSubject() {
  const { ground, card, accent } = palettes.forest
  const titleBg = (title: string) => artwork('heading', 'forest', title)
  // Fields common to both forms. They are spread first, so a form can override one by naming it
  // afterwards.
  const form = { show: true, titleColor: accent, inputBgColor: card, inputColor: '#ffffff', lodging: true }
  // Gives adverts and slider entries the same shape. The ids used with it skip 29003, which the
  // feed leaves out; the news list below, 29001 to 29008, does contain it, so the feed finds seven
  // of those eight essays.
  const essay = (id: number, subject: string) => ({ id, subject, type: 'essay_detail' })
  return {
    conf: {
      ...buttonColours('forest'),
      topictitle: '川西小环线',
      topictitleImg: titleBg('骑友动态'),
      backgroundColor: ground,
      headerimg: artwork('poster', 'forest', '川西骑行节', '九百公里 一路雪山', '成都集结 · 五天四夜'),
      headerRedirectUrl: '/details-article/301',
      ruleBgColor: ground,
      rule: {
        backgroundColor: '#fffaf0',
        titleColor: ground,
        ruletext:
          '1. 须持有效驾驶证，车辆手续齐全。\n2. 全程佩戴头盔和护具，听从领队安排。\n3. 带话题 <b>#川西小环线#</b> 发布动态，可参加摄影评选。\n4. 如遇恶劣天气，主办方可调整路线。',
      },
      actDesc: {
        bgImg: titleBg('活动介绍'),
        bgColor: card,
        fontColor: accent,
        showDesc: light(
          '从成都出发，经康定、新都桥、丹巴，翻过四姑娘山回到起点。两百位骑士，五天四夜，全程有领队、维修车和医疗保障。',
        ),
        hideDesc: light('每天骑行约一百八十公里，傍晚在营地会合。完成全程的骑士将获得纪念奖牌和专属勋章。'),
      },
      advertise: {
        subjectColor: '#ffffff',
        adverList: [
          essay(29001, '路书已更新：新增三处补给点'),
          essay(29002, '首批一百个名额即将报满'),
          essay(29004, '摄影评选奖品公布'),
        ],
      },
      slider: {
        titleBg: titleBg('精彩回顾'),
        leftArrow: artwork('arrow', 'forest', 'left'),
        rightArrow: artwork('arrow', 'forest', 'right'),
        backgroundColor: card,
        subjectColor: '#ffffff',
        moreColor: accent,
        sliderList: [
          { imgUrl: photo('pass'), ...essay(29005, '去年的折多山垭口，两百台车依次翻过') },
          { imgUrl: photo('valley'), url: '/static/video/ride.mp4', ...essay(29006, '三分钟看完五天的路') },
          { imgUrl: photo('camp'), ...essay(29007, '塔公草原的营地之夜') },
        ],
      },
      carList,
      news: {
        titleBg: titleBg('活动资讯'),
        defaultSize: 3,
        buttonText: '更多资讯',
        newsidList: newsIds.slice(0, 8).map(byId),
      },
      recommend: {
        titleBg: titleBg('领队天团'),
        backgroundColor: card,
        nameColor: '#ffffff',
        signColor: '#b9d8d0',
        recommendList: [
          { autherId: 3006, describe: '总领队，十二次进藏' },
          { autherId: 1002, describe: '随队摄影，长途旅行创作者' },
          { autherId: 3018, describe: '维修保障，没有修不好的车' },
          { autherId: 1001, describe: '收尾领队' },
        ],
      },
      photos: {
        titleBg: titleBg('沿途风景'),
        moreColor: accent,
        background: card,
        photoList: ['peak', 'flags', 'town', 'snow', 'lake', 'roadside'].map(name => ({ imgUrl: photo(name) })),
      },
      applyform: {
        titleColor: '#ffffff',
        personEnter: { ...form, name: '个人报名', username: true, phone: true },
        clubEnter: {
          ...form,
          name: '俱乐部报名',
          club: true,
          clubContacts: true,
          clubPhone: true,
          clubNum: true,
          clubMailAddress: true,
        },
      },
      explain: {
        textColor: '#b9d8d0',
        personEnter: '报名后请扫码加入活动群。\n集合时间和地点以群内通知为准。',
        clubEnter: '俱乐部五人起报，队旗和物料将寄往所填地址。',
      },
      qrCodeImg: '/static/img/code/west-sichuan.png',
      applyStart: daysFromNow(-5),
      applyEnd: daysFromNow(20),
      imgInfo: [{ imgCover: artwork('button', 'forest', '查看完整路书'), url: '/details-article/301' }],
    },
  }
}

/** `days` are the first and the last day of the sign-up, counted from today. */
function moduleSubject(
  id: number,
  name: string,
  subtitle: string,
  palette: Palette,
  days?: [number, number],
): Campaign {
  const { ground, card, accent } = palettes[palette]
  // Without `days` the `date` is undefined, and `JSON.stringify` leaves the key out. With [7, 30]
  // the sign-up begins in a week and ends in thirty days. `essayList` holds the ids 29011 to
  // 29014.
  const config = () => ({
    conf: { personEnter: true, personEnterSelects: [{ name: 'userName' }, { name: 'phone' }] },
    pageInfo: {
      ...buttonColours(palette),
      pageName: name,
      bgColor: ground,
      actCover: artwork('poster', palette, name, subtitle, '车友集结 · 免费报名'),
    },
    date: days && { beginTime: daysFromNow(days[0]), endTime: daysFromNow(days[1]) },
    actDesc: {
      bgImg: artwork('heading', palette, '活动介绍'),
      bgColor: card,
      showDesc: light(`${name}，${subtitle}。不限车型和排量，沿途设有打卡点，集齐印章可以领取纪念徽章。`),
    },
    enterInfo: {
      personEnter: {
        name: '我要报名',
        fontColor: '#ffffff',
        bgColor: card,
        inputColor: '#ffffff',
        remark: '出发前一天将以短信通知集合地点。',
      },
    },
    essayMoudel: {
      bgImg: artwork('heading', palette, '最新消息'),
      bgColor: card,
      lineColor: ground,
      titleColor: '#ffffff',
      detailColor: '#cfd3e6',
      buttonTextColor: accent,
      buttonBgColor: card,
      essayList: newsIds.slice(10, 14).map(byId),
    },
    shortTopicMoudel: { bgImg: artwork('heading', palette, '大家都在晒'), shortTopicInfo: { title: '夜骑' } },
  })
  // `essayIds` holds all 45 news ids; `publish` joins them with commas for an `activity_essay_`
  // key.
  return { config, share: shareOf(id, name, palette), essayIds: newsIds }
}

/**
 * One subject for each state of the sign-up: without dates, not yet begun, and ended thirty days
 * ago.
 */
const subjects: Parameters<typeof moduleSubject>[] = [
  [2961, '城市夜骑季', '把晚风装进头盔', 'night'],
  [2962, '环海拉力赛', '沿着海岸线一直骑', 'ocean', [7, 30]],
  [2963, '大漠穿越营', '向落日的方向出发', 'desert', [-60, -30]],
]
/**
 * Read by the position of the name in `pastSubjects`, so each of the five names needs an entry
 * here.
 */
const palettesInTurn: Palette[] = ['festive', 'forest', 'night', 'ocean', 'desert']
/**
 * Five names times four rounds give twenty subjects. The ids stay distinct for at most ten names:
 * round 1 of the first name is 2810, round 4 of the fifth is 2844.
 */
const pastSubjects = ['新春开跑', '春日跑山', '仲夏夜骑', '海岛环游', '金秋露营'].flatMap((name, index) =>
  [1, 2, 3, 4].map((round): Parameters<typeof moduleSubject> => [
    2800 + round * 10 + index,
    name,
    `第${round}届 车友大会`,
    palettesInTurn[index],
    [-400, -370],
  ]),
)
/**
 * The generated subjects run from 2844 down to 2810, so the latest round comes first; the three
 * written by hand stay in front in their own order.
 */
const listed = [...subjects, ...pastSubjects.sort(([one], [other]) => other - one)]

export const sharedCalls = publish({
  2901: { config: flatSubject, share: shareOf(2901, '川西骑行节', 'forest') },
  ...Object.fromEntries(listed.map(subject => [subject[0], moduleSubject(...subject)])),
})

/**
 * 2901 is not in `listed` and has to be added by hand. `page` receives all 24 covers together with
 * the call.
 */
const covers = [
  { activityId: 2901, imgUrl: artwork('cover', 'forest', '川西骑行节', '九百公里 一路雪山') },
  ...listed.map(([activityId, name, subtitle, palette]) => ({
    activityId,
    imgUrl: artwork('cover', palette, name, subtitle),
  })),
]

export const calls: Area = {
  'GET campaign/action/info/special/past': call => page(covers, call),
}

export const examples: Example[] = [
  { address: '/zt/', shows: '往期专题' },
  { address: '/zt/2020/5/defining-templates-list', shows: '往期专题', as: 'android' },
  { address: address(2901), shows: '专题：全部栏目', as: 'ios', loggedIn: true },
  { address: `${address(2901)}#apply`, shows: '专题：报名表', as: 'android', loggedIn: true },
  { address: address(2961), shows: '专题：模块配置' },
  { address: address(2962), shows: '专题：报名未开始', as: 'android' },
  { address: address(2963), shows: '专题：活动已结束', as: 'wechat' },
  { address: '/zt/9/subject-news?activityId=2961', shows: '专题资讯' },
]
