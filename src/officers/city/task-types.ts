/*
 * Ties the number of a task type to its button, its tag and the action that starts it. Types 1 and
 * 2 open host screens and need `requireApp()` first; type 3 opens a route of this site.
 */
import { AppCall } from '@/frame/host'
import { goTo, requireApp } from '@/frame/page'

interface TaskType {
  button: string
  start: () => unknown
  tag: string
  /** Where the app shows what was published, before its id. */
  path?: string
}

export const taskTypes: Record<number, TaskType | undefined> = {
  1: {
    button: '发布线路',
    start: () => requireApp() && AppCall.jumpCyclingRoute(),
    tag: '骑行路线',
    path: '/cycling-route/',
  },
  2: {
    button: '发布打卡点',
    start: () => requireApp() && AppCall.jumpPunchPoint(),
    tag: '打卡点',
    path: '/punch-point/',
  },
  3: { button: '上传活动图', start: () => goTo('/part-activity-list'), tag: '约骑行' },
}

/**
 * The index becomes `name`, so tabs 1 to 3 match the keys of `taskTypes` and 0 is left for 全部.
 */
export const typeTabs = ['全部', '骑行线路', '打卡点', '约骑行'].map((text, name) => ({ name, text }))
