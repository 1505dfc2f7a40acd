/*
 * Answers the calls of the college pages: categories with their modules, instructors, sub-modules,
 * the articles of a module and a paged list of courses. Module ids are computed from positions,
 * and the later calls take such an id back and derive sub-module ids and an author from it. The
 * articles themselves come from the riders' home pages.
 */
import type { Area, Example } from '../../call.ts'
import { asAuthor, riderOf } from '../../data/riders.ts'
import { articlesOf } from './home.ts'
import { pageOf } from './lists.ts'

/** Module 11 has ten sub-modules, 13 none; the last module of each category is not open yet. */
const categories = [
  ['新手上路', '从考驾照到第一次出远门', '考取驾照', '挑选车型', '骑行装备'],
  ['玩车技巧', '自己动手，少走弯路', '日常保养', '故障排查', '改装入门'],
  ['玩转赛道', '在安全的地方骑得更快', '赛道礼仪', '弯道技术', '车辆调校'],
]
const subjects = [
  '入门必读',
  '常见误区',
  '费用清单',
  '经验分享',
  '视频教程',
  '各地政策',
  '冬季专题',
  '雨天专题',
  '女骑专区',
  '问答合集',
]
/**
 * Keyed by module id; other modules show the first three subjects. The lookup uses ??, so the 0 of
 * module 13 stays an empty list. Ten is the most that subjects can fill.
 */
const subjectCounts: Record<string, number> = { 11: 10, 13: 0 }

/**
 * Thirteen lessons cycle through these four titles, so lesson 5 has the title of lesson 1 under a
 * new number.
 */
const courses = ['怎样起一个好标题', '封面图的五个要点', '把一次出行写成路书', '用手机拍出稳定的骑行视频']

/**
 * A module id is group * 10 + place + 11, so the categories hold 11 to 13, 21 to 23 and 31 to 33.
 * Its last digit picks the author of its articles: 12 leads to 3003. The sixth article loses its
 * pictures in both img and imgs, as the two fields carry the same list.
 */
export const calls: Area = {
  'GET web/fetchCollegeList': () => ({
    listData: categories.map(([title, subTitle, ...modules], group) => ({
      title,
      subTitle,
      img: `/static/img/college/category-${group}.jpg`,
      moduleList: modules.map((name, place) => ({
        id: group * 10 + place + 11,
        title: name,
        img: `/static/img/college/module-${group}-${place}.jpg`,
        subModuleStatus: Number(place < 2),
      })),
    })),
  }),
  'GET web/fetchCollegeInstructors': () =>
    [3007, 3011, 3018, 1002]
      .map(riderOf)
      .map(rider => ({ id: rider.uid, title: rider.certifications[0].certifyName, userInfo: asAuthor(rider) })),
  'GET web/fetchCollegeSubModules': ({ query: { moduleId } }) =>
    subjects
      .slice(0, subjectCounts[moduleId] ?? 3)
      .map((title, place) => ({ id: Number(moduleId) * 100 + place, title })),
  'GET web/fetchCollegeModuleEssays': ({ query: { moduleId } }) => ({
    essayList: moduleId
      ? articlesOf(3001 + (Number(moduleId) % 10)).map((essay, place) => ({
          ...essay,
          digest: place,
          ...(place === 5 && { img: [], imgs: [] }),
        }))
      : [],
  }),
  'GET forum/public/platform/essayController/action-30016': call => [
    { moduleTitle: '平台规范', essayList: [] },
    {
      moduleTitle: '创作课程',
      essayList: pageOf(
        articlesOf(3011)
          .slice(0, 13)
          .map(({ id, auther, img }, place) => ({
            essayId: id,
            title: `第${place + 1}课：${courses[place % courses.length]}`,
            cover: img[0].imgUrl,
            authorName: auther,
          })),
        call,
      ),
    },
  ],
}

export const examples: Example[] = [
  { address: '/college/college-home', shows: '学院' },
  { address: '/college/college-list/11', shows: '十个子模块', as: 'android' },
  { address: '/college/college-list/13', shows: '没有内容的模块' },
  { address: '/college/new-college-home', shows: '百科' },
  { address: '/creative-college-list', shows: '创作学院', as: 'android' },
]
