/*
 * Answers the calls of the creator centre: totals, tasks, notices, settlement, income per work and
 * help. Handlers wrapped in forReader need a login; notices, help and the data of one work are
 * answered without it. The figures are fixed and the same for whoever is logged in. Lists are
 * built in full and then cut by pageOf, and the income list is filtered before it is cut.
 */
import { refuse, Whole, type Area, type Call, type Example, type Handler } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { articlesOf } from './home.ts'
import { pageOf, timeText } from './lists.ts'

/** The figures of the creator 1002. Without a login they are refused. */
const forReader = (answer: Handler) => (call: Call) => (readerOf(call) ? answer(call) : refuse(401, '请重新登录'))

/**
 * Thirteen rows fill one page of ten and leave three for a second. They run from newest to oldest,
 * six days apart, with titles and contents repeating every three rows and importance 1 at places
 * 0, 4, 8 and 12.
 */
const notices = Array.from({ length: 13 }, (_, place) => ({
  noticeTitle: ['创作收益结算时间调整通知', '本月优质创作者名单公布', '关于规范转载内容的说明'][place % 3],
  noticeContent: [
    '<p>各位创作者：</p><p>自下月起，收益将于<b>每月1日</b>统一转入可提现收益，请留意到账情况。</p>',
    '<p>感谢参与，请填写<a href="https://survey.example/s/12?token=abc">问卷</a>。</p>',
    '<p>转载他人作品时，请先取得作者同意，并注明出处。</p>',
  ][place % 3],
  createTime: timeText(place * 6),
  importance: Number(place % 4 === 0),
}))

/**
 * Spread last over the defaults in incomeList, so a state can replace coverImg or essayType as
 * well as add fields. A state without reachStatus drops out when the caller filters by it; two of
 * the five have it, which leaves 24 of the 60 works before the dates are applied.
 */
const incomeStates = [
  { reachStatus: 1, prime: 1, effectiveRead: 12_480, amount: 17.47, bonus: 12.5, minimumStatus: 1 },
  { effectiveRead: 80, amount: 0, aiFlag: '1', activityEssayStatus: -1, coverImg: '' },
  { reachStatus: 1, prime: 1, effectiveRead: 3260, amount: 4.56, essayType: '视频', activityEssayStatus: 0 },
  { prime: 1, effectiveRead: 150, amount: 0, activityEssayStatus: 2 },
  { effectiveRead: 940, amount: 0, activityEssayStatus: 1, type: 1, calStatus: 0, actIncomeStatus: '1', actType: 2 },
]

/**
 * Makes 60 works, two days apart, by cycling through the six articles of 1002 and the five income
 * states, so the same essayId comes back ten times. Both publish bounds are compared as text,
 * which follows time only because timeText writes the largest unit first and pads with zeros. The
 * bounds must have that form too: a bare date as the end leaves out the works of that day.
 */
function incomeList(call: Call) {
  const { publishBeginTime, publishEndTime, reachStatus, page, limit } = call.body
  const articles = articlesOf(1002)
  const works = Array.from({ length: 60 }, (_, place) => {
    const { id, subject, img } = articles[place % articles.length]
    return {
      essayId: id,
      title: subject,
      coverImg: img[0].imgUrl,
      essayType: '文章',
      publishTime: timeText(place * 2),
      incomeFactor: 1.4,
      tagFactor: 1.1,
      creatorLevelFactor: 0.1,
      replyEssayFactor: 0.2,
      ...incomeStates[place % incomeStates.length],
    }
  })
    .filter(({ publishTime }) => publishTime >= String(publishBeginTime) && publishTime <= String(publishEndTime))
    .filter(work => !reachStatus || work.reachStatus)
  // The whole envelope is written out here because ext stands beside data. The count is taken
  // after filtering: with 24 works and a limit of 10, page 2 gives 20 < 24 and has a next page,
  // page 3 gives 30 and has none.
  return new Whole({
    code: 0,
    msg: '',
    data: { listData: pageOf(works, call) },
    ext: { haveNextPage: Number(page) * Number(limit) < works.length },
  })
}

/**
 * Each category is its name followed by pairs of question and answer. Its id is its position plus
 * one, so a new category belongs at the end if the existing ids are to stay.
 */
const help = [
  ['账号认证', ['怎样成为创作者？', '在创作中心提交认证，审核通过后即可。'], ['等级多久更新一次？', '每天更新一次。']],
  [
    '收益提现',
    ['收益什么时候到账？', '收益周期为<b>30天</b>，期满后的次月1日可提现。'],
    ['什么是有效阅读？', '读者停留足够时长的阅读。'],
  ],
  ['内容规范', ['作品为什么未达标？', '作品需被评为优质，且有效阅读超过100。']],
] as const

/**
 * The finish status follows from the counts: 1 of 1 gives 1, 4 of 10 gives 0.
 */
const task = (activityId: number, actDesc: string, awardDesc: string, finishedCnt: number, totalCnt: number) => ({
  activityId,
  actDesc,
  awardDesc,
  finishedCnt,
  totalCnt,
  actFinishStatus: Number(finishedCnt >= totalCnt),
})

export const calls: Area = {
  'GET uic/user/income/getAuthorData': forReader(() => ({
    allEffectiveRead: 286_400,
    monthEffectiveRead: 18_230,
    allReachEssayNum: 46,
    monthReachEssayNum: 4,
    allAmount: 1862.4,
    calUnFreezeAmount: 132.5,
  })),
  'GET uic/info/authorData': forReader(() => ({ uplLevelDescription: '再发布2篇达标作品', originalPercent: 96 })),
  'GET uic/user/income/newAuthorAwardAct': forReader(() => ({
    newCreatorActs: [
      { ...task(61, '发布首篇达标作品', '奖励10元', 1, 1), actLeftSeconds: 1_040_460 },
      task(62, '再发布2篇达标作品', '奖励20元', 1, 2),
    ],
    dailyCreatorActs: [task(63, '本月发布10篇达标作品', '奖励100元', 4, 10)],
  })),
  'POST forum/public/platform/essayController/action-30001': forReader(() => ({ draftCnt: 3 })),
  'GET uic/author/notice/list': call => ({ listData: pageOf(notices, call) }),
  'POST uic/user/income/settlementCenterBaseInfo': forReader(() => ({
    settledAmount: { essayAmount: 100.2, pgcAmount: 19.8, actEssayBonus: 12.5 },
    unsettledAmount: { essayAmount: 43 },
    withdrawAmount: '329.90',
    allWithdrawAmount: 1400,
  })),
  'POST uic/user/income/essayIncomeList': forReader(incomeList),
  'GET uic/user/income/getEssayData': ({ query }) =>
    query.essayId
      ? {
          baseScore: 86_200,
          realViewNum: 12_800,
          essayIncome: 17.47,
          ctr: '14.8%',
          readDur: 75,
          readPercent: '62%',
          replyCnt: 47,
          praiseCnt: 326,
          shareCnt: 58,
          favCnt: 112,
        }
      : null,
  'GET uic/author/question/categoryList': () => help.map(([categoryName], place) => ({ id: place + 1, categoryName })),
  'GET uic/author/question/listByCategoryId': ({ query: { categoryId } }) => {
    // Category 2 reads help[1] and skips the name in front. Its questions get the ids 20 and 21,
    // which stay distinct between categories up to ten questions each. An unknown category falls
    // back to a lone empty name and so to an empty list.
    const [, ...questions] = help[Number(categoryId) - 1] ?? ['']
    return {
      listData: questions.map(([questionTitle, questionDescription], place) => ({
        id: Number(categoryId) * 10 + place,
        questionTitle,
        questionDescription,
      })),
    }
  },
}

const asCreator = { as: 'android', loggedIn: 'creator' } as const

/**
 * The notice page gets its notice as JSON inside the address. createTime is replaced by a fixed
 * text there, since the computed one would change the address with every start.
 */
export const examples: Example[] = [
  { address: '/creative-center', shows: '创作中心', ...asCreator },
  { address: '/creative-center', shows: '还不是创作者', as: 'ios', loggedIn: true },
  { address: '/creative-income', shows: '创作收益', ...asCreator },
  { address: '/creative-income', shows: '未登录' },
  { address: '/creative-income-rules', shows: '收益规则' },
  { address: '/creative-article-info?essayId=721002100', shows: '作品数据', ...asCreator },
  { address: '/creative-equity-center', shows: '权益中心，未经过创作中心', ...asCreator },
  { address: '/creative-notice-list', shows: '公告' },
  {
    address: `/creative-notice-detail?detail=${encodeURIComponent(JSON.stringify({ ...notices[0], createTime: '2026-03-01 10:00:00' }))}`,
    shows: '一条公告',
  },
  { address: '/creative-help?categoryId=2&id=20', shows: '帮助中心' },
]
