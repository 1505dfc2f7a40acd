/*
 * Holds what differs between the kinds of search: placeholder, tabs, history and hot list. A page
 * asks `modeOf` for its mode and then works the same way for each.
 */
import { fetchHotLabels, fetchHotShortTopics, fetchHotVehicles, type HotLists, type ResultKind } from './api'

export interface SearchMode {
  placeholder: string
  /**
   * Each `name` is a `ResultKind`, the key under which `search` returns that group.
   */
  tabs: { name: ResultKind; text: string }[]
  historyKey: string
  fetchHot: () => Promise<HotLists>
}

/**
 * Both the fallback for unknown types and the base of two modes below. There the spread has to
 * come first, or it would undo their own values. `all` changes only the tabs and so shares this
 * history.
 */
const plain: SearchMode = {
  placeholder: '搜索游记、帖子、话题、用户',
  tabs: [],
  historyKey: 'historySearch',
  fetchHot: fetchHotLabels,
}

const modes = new Map<string, SearchMode>([
  [
    'car',
    {
      placeholder: '搜索机器人',
      tabs: [
        { name: 'car_detail', text: '车型' },
        { name: 'brand_detail', text: '品牌' },
      ],
      historyKey: 'historySearchCar',
      fetchHot: fetchHotVehicles,
    },
  ],
  [
    'circle',
    {
      placeholder: '搜索短话题、动态、用户',
      tabs: [
        { name: 'short_topic', text: '短话题' },
        { name: 'moment_detail', text: '动态' },
        { name: 'user_detail', text: '用户' },
      ],
      historyKey: 'historySearchCircle',
      fetchHot: fetchHotShortTopics,
    },
  ],
  [
    'thread-forum',
    {
      ...plain,
      placeholder: '搜索',
      tabs: [
        { name: 'thread_detail', text: '帖子' },
        { name: 'forum_detail', text: '版块' },
      ],
      historyKey: '',
    },
  ],
  [
    'all',
    {
      ...plain,
      tabs: [
        { name: 'travel_detail', text: '游记' },
        { name: 'thread_detail', text: '帖子' },
        { name: 'news_detail', text: '资讯' },
        { name: 'topic_detail', text: '话题' },
        { name: 'moment_detail', text: '动态' },
        { name: 'user_detail', text: '用户' },
      ],
    },
  ],
])

/**
 * In a `Map`, a type such as "constructor" finds nothing and gets `plain`; a plain object would
 * return an inherited member.
 */
export const modeOf = (type: string) => modes.get(type) ?? plain
