/*
 * Answers the calls of two games of chance: the factory draw of campaign 3231 and the security
 * quiz. In the draw, the participant's noted draws decide both the next outcome and how many
 * remain. In the quiz, a round uses up one exercise and earns a draw if all answers are right;
 * drawing then takes the next code and may add a winner. Both keep their state through remember,
 * so the order of calls matters.
 */
import { refuse, remember, page, type Area, type Call, type Example } from '../../call.ts'
import { daysFromNow, publish } from './publish.ts'

/**
 * The positions leave gaps: 1, 3, 5 and 7 for the four prizes.
 */
const prizeList = [
  ['一等奖', '碳纤维全盔', 'helmet'],
  ['二等奖', '四季骑行服', 'jacket'],
  ['三等奖', '防摔手套', 'glove'],
  ['幸运奖', '全合成机油', 'oil'],
].map(([activeName, title, kind], index) => ({
  prizeId: index + 1,
  position: index * 2 + 1,
  activeName,
  title,
  image: `/static/img/goods/${kind}/prize.png`,
  imgWidth: '.4rem',
  imgHeight: '.4rem',
}))

export const sharedCalls = publish({
  3231: {
    config: {
      factoryConfigInfo: { activeName: '试驾幸运大抽奖' },
      prizeConfigInfo: {
        prizeList,
        prizeText:
          '<p>1. 报名成功即得三次抽奖机会。</p><p>2. 奖品由报名门店在七天内发放。</p><p>3. 同一手机号视为同一用户。</p>',
      },
      shareConfigInfo: {
        shareTitle: '试驾抽全盔',
        shareText: '报名就能抽',
        shareButtonBg: '#ffe08a',
        shareButtonColor: '#7d0f12',
      },
    },
  },
})

/** The three draws of a participant: a prize, a miss, and a prize that the grid doesn't show. */
const outcomes = [
  { prizeId: 2, prizeName: '二等奖' },
  { prizeId: 0, prizeName: '' },
  { prizeId: 99, prizeName: '门店保养券' },
]
const drawsOf = remember((): { participant: string; prizeName: string; createTimeStr: string }[] => [])
/**
 * Activity and mobile together, such as 3231/13800000001, so the same number starts anew in
 * another activity.
 */
const participantOf = ({ query }: Call) => `${query.activityId}/${query.mobile}`
const drawnBy = (call: Call) => drawsOf(call).filter(({ participant }) => participant === participantOf(call))

/**
 * The answers count from 1: 2 means the second option, B.
 */
const questions: [question: string, options: string[], answer: number][] = [
  ['收到自称客服、索要短信验证码的电话，应该怎么做？', ['马上告诉对方', '挂断并通过官方渠道核实', '转发给朋友'], 2],
  ['下面哪一个密码更安全？', ['自己的生日', '连续的数字', '字母、数字和符号的长组合'], 3],
  ['在公共场所连接免费网络时，不宜做什么？', ['转账付款', '查看天气', '阅读新闻'], 1],
  ['陌生人发来的中奖链接，应该如何处理？', ['点开看看', '不点击并删除', '填写资料领奖'], 2],
  ['出售旧手机之前，应该先做什么？', ['充满电', '换一张壁纸', '退出账号并彻底清除数据'], 3],
]
/**
 * The code sent to the page is an index here: 0 is a miss, 4 stands for 10元 and 5 for 5元.
 */
const amounts = [0, 100, 50, 20, 10, 5, 2]
/**
 * One draw at the start and at most two earned make three, as many as there are codes.
 */
const quizOf = remember(() => ({ restExerciseTimes: 2, restDrawTimes: 1, codes: [5, 0, 4], wins: Array.of<object>() }))
const stateOf = (call: Call) => ({
  restDrawTimes: quizOf(call).restDrawTimes,
  restExerciseTimes: quizOf(call).restExerciseTimes,
})

/**
 * The square's remainder by 6 is 0, 1, 3 or 4, so the sums are 2, 5, 20 or 50元 and never the miss
 * at index 0. The times lie 19 minutes apart.
 */
const winners = Array.from({ length: 47 }, (_, index) => ({
  mobile: `13${index % 10}0000${1000 + index * 173}`,
  prizeName: `${amounts[6 - ((index * index) % 6)]}元`,
  createTime: Date.now() - (index + 1) * 1_140_000,
}))

export const calls: Area = {
  'GET web/fetchRemainingDraws': call => (call.query.mobile ? outcomes.length - drawnBy(call).length : 0),
  'GET web/fetchDrawRecords': call => drawnBy(call).filter(({ prizeName }) => prizeName),
  'POST coins/prize/drawForFactory'(call) {
    // The number of earlier draws picks the outcome; after three, at(3) is undefined and the call
    // is refused.
    const outcome = outcomes.at(drawnBy(call).length)
    if (!outcome) return refuse(1, '抽奖次数已用完')
    // A miss is noted too, with an empty name: it must count as a draw, though the records leave
    // it out.
    drawsOf(call).push({
      participant: participantOf(call),
      prizeName: outcome.prizeName,
      createTimeStr: daysFromNow(0).slice(0, 16),
    })
    return outcome.prizeId
  },

  'GET web/fetchQuizQuestions'(call) {
    if (!quizOf(call).restExerciseTimes || call.query.openId === 'spent') return refuse(7040013, '今日答题次数已用完')
    return questions.map(([question, options], index) => ({
      sequence: 101 + index,
      question,
      options: options.map((context, at) => ({ option: 'ABC'[at], context })),
    }))
  },
  'POST web/submitQuizAnswers'(call) {
    const quiz = quizOf(call)
    if (!quiz.restExerciseTimes) return refuse(7040013, '今日答题次数已用完')
    const given: { sequence: number; answer: number }[] = JSON.parse(String(call.body.answerResult))
    // Holds the right answers to questions missed or left out, not what was given. The comparison
    // is strict, so an answer sent as the text '2' counts as wrong.
    const incorrectAnswers = questions
      .map(([, , answer], index) => ({ sequence: 101 + index, answer }))
      .filter(right => !given.some(({ sequence, answer }) => sequence === right.sequence && answer === right.answer))
    quiz.restExerciseTimes--
    if (!incorrectAnswers.length) quiz.restDrawTimes++
    return { correct: !incorrectAnswers.length, incorrectAnswers, ...stateOf(call) }
  },
  'GET web/fetchQuizDrawState': stateOf,
  'POST web/drawQuizPrize'(call) {
    const quiz = quizOf(call)
    if (!quiz.restDrawTimes) return refuse(1, '今日抽奖次数已用完')
    const code = quiz.codes.shift() ?? 0
    quiz.restDrawTimes--
    // Newest first; a miss adds nobody to the list.
    if (code) quiz.wins.unshift({ mobile: call.body.mobile, prizeName: `${amounts[code]}元`, createTime: Date.now() })
    return code
  },
  'GET web/fetchQuizWinners': call => page([...quizOf(call).wins, ...(call.query.openId ? [] : winners)], call),
}

const sweepstakes = '/zt/2021/5/7/online-sweepstakes?activityId=3231'
const quiz = (name: string, openId = 'rider') =>
  `/zt/2022/9/security-activity-${name}?openId=${openId}&mobile=13800000001`

export const examples: Example[] = [
  { address: `${sweepstakes}&mobile=13800000001`, shows: '厂商抽奖', as: 'android' },
  { address: sweepstakes, shows: '厂商抽奖：没有抽奖次数' },
  { address: quiz('explain'), shows: '安全竞答：规则', as: 'mini' },
  { address: quiz('subject'), shows: '安全竞答：答题', as: 'mini' },
  { address: quiz('subject', 'spent'), shows: '安全竞答：次数用完', as: 'mini' },
  { address: quiz('subject-error'), shows: '安全竞答：未通过', as: 'mini' },
  { address: quiz('luck-draw'), shows: '安全竞答：抽奖', as: 'mini' },
  { address: `${quiz('luck-draw')}&isTip=true`, shows: '安全竞答：全部答对', as: 'mini' },
]
