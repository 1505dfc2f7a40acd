/*
 * Reads the creators' college: categories with their modules, instructors, sub-modules, essays and
 * paged courses. The answers nest their lists at different depths, so each call first picks out
 * its list and then reads the rows. `useSubModules` chains two of the calls: the `id` of a chosen
 * sub-module becomes the `moduleId` for its essays.
 */
import { answerOf, callByName, httpClient, read, rowsOf } from '@/frame/server'
import { isSet } from '../answers'
import { readWork } from '../work'

/** The small size of a module's picture. Those without a watermark come in one size. */
const smallPicture = (address: string) =>
  address.includes('nowater') ? address : address.replace(/\.(jpg|png|jpeg|gif|bmp)/, '_300$&')

/**
 * The picture's size goes in before the extension, so `/m.png` becomes `/m_300.png`. A module is
 * open when `subModuleStatus` is set; '0' or a missing value leaves it closed.
 */
function readModule(raw: unknown) {
  const { id, title, img, subModuleStatus } = read.record(raw)
  return {
    id: read.text(id),
    title: read.text(title),
    smallImg: smallPicture(read.text(img)),
    isOpen: isSet(subModuleStatus),
  }
}

function readCategory(raw: unknown) {
  const { title, subTitle, img, moduleList } = read.record(raw)
  return {
    title: read.text(title),
    subTitle: read.text(subTitle),
    img: read.text(img),
    moduleList: read.list(moduleList, readModule),
  }
}

function readSubModule(raw: unknown) {
  const { id, title } = read.record(raw)
  return { id: read.text(id), title: read.text(title) }
}

export type CollegeModule = ReturnType<typeof readModule>
export type CollegeSubModule = ReturnType<typeof readSubModule>

/** Gives nothing when the college has no content. */
export const fetchCollegeList = () =>
  answerOf(callByName('fetchCollegeList'), payload => read.nonEmpty(read.list(read.listData(payload), readCategory)))

export const fetchCollegeInstructors = () =>
  answerOf(callByName('fetchCollegeInstructors'), payload =>
    read.list(payload, read.record).map(({ id, title, userInfo }) => {
      // Name and picture come from the nested `userInfo`, while `id` and `title` belong to the
      // entry around it. The `id` given is therefore the entry's, not one taken from the user.
      const { auther, autherimg } = read.record(userInfo)
      return { id: read.asSent(id), title: read.text(title), name: read.text(auther), avatar: read.text(autherimg) }
    }),
  )

export const fetchCollegeSubModules = (moduleId: string) =>
  answerOf(callByName('fetchCollegeSubModules', { moduleId }), payload => read.list(payload, readSubModule))

/**
 * `useSubModules` passes the id of a sub-module here, although the parameter is called `moduleId`.
 */
export const fetchCollegeModuleEssays = (moduleId?: string) =>
  answerOf(callByName('fetchCollegeModuleEssays', { moduleId }), payload =>
    read.list(read.record(payload).essayList, readWork),
  )

/**
 * A course is an essay under other field names: its `id` comes from `essayId`, and without a type
 * it counts as an article. `fetchCollegeModules` finds the courses by the exact module title 创作课程,
 * so that text has to match what the server sends.
 */
function readCourse(raw: unknown) {
  const from = read.record(raw)
  return {
    id: read.asSent(from.essayId),
    type: read.text(from.type) || 'essay_detail',
    subject: read.text(from.subject),
    cover: read.text(from.cover),
    title: read.text(from.title),
    authorName: read.text(from.authorName),
  }
}

export type CollegeCourseEssay = ReturnType<typeof readCourse>

/**
 * Sent as `limit` by `fetchCollegeModules`, and exported so that a list that pages through the
 * courses can count with the same size.
 */
export const coursesPerPage = 10

/** One page of the creators' courses, which are one module among others in the answer. */
export const fetchCollegeModules = (page: number) =>
  rowsOf(
    httpClient.get('forum/public/platform/essayController/action-30016', { params: { limit: coursesPerPage, page } }),
    readCourse,
    payload => read.list(payload, read.record).find(({ moduleTitle }) => moduleTitle === '创作课程')?.essayList,
  )
