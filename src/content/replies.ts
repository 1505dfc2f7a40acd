import { computed, reactive, ref } from 'vue'
import { useRoute } from 'vue-router'
import { useLatest } from '@/frame/page'
import { CallFailure } from '@/frame/server'
import { readStored, store } from '@/frame/session'
import { fetchReplies } from './api'
import type { CommentRecord } from './comment'
import { shownItem } from './shown-item'

type List = CommentRecord[]

/** Where a page goes among the comments that are there. */
const places = {
  anew: (_: List, page: List) => page,
  below: (shown: List, page: List) => [...shown, ...page],
  above: (shown: List, page: List) => [...page, ...shown],
}

export const perPage = 20
const shortList = 10

interface Options {
  type: string
  /** The host's count of all comments. */
  totalNum: number
  getLimit?: string
}

/** The comments of the item that the page shows, or the replies of its thread. */
export function useReplies(options: Options, fetchPage = fetchReplies) {
  const route = useRoute()
  const latest = useLatest()
  const isPosts = route.name === 'posts'

  const commentList = ref<List>([])
  /** `index` is the last page shown; `bottomAllLoaded` holds while a page is on its way and after the last one. */
  const commentPost = reactive({ index: 1, bottomAllLoaded: false })
  /** True while more can follow, else an empty-state word or the server's own words for the end. */
  const dataallStatus = ref<boolean | string>(false)
  const sort = ref(isPosts ? 0 : 1)
  /** 1: the thread author's replies alone. */
  const master = ref(0)
  /** The thread's page shown now. */
  const popupNum = ref(1)
  const pageCount = computed(() => Math.ceil(options.totalNum / perPage))

  function emptyWord() {
    if (!isPosts) return 'meslistnonedata'
    return master.value ? 'landlorddatanone' : 'postdatanone'
  }

  /** The two lists of a thread hand its pages to each other. */
  function keepPage(page: number, replies: List) {
    popupNum.value = page
    localStorage.setItem('pageList', String(page))
    store(localStorage, 'historyList', { ...readStored(localStorage, 'historyList'), [page]: replies })
  }

  async function getCommentList(page = 1, place: keyof typeof places = page === 1 ? 'anew' : 'below') {
    commentPost.bottomAllLoaded = true
    try {
      const { rows, endText } = await latest(
        fetchPage({
          id: shownItem(route).id,
          type: options.type,
          page,
          limit: options.getLimit || perPage,
          sort: sort.value,
          master: master.value,
        }),
      )
      commentList.value = places[place](commentList.value, rows)
      if (!rows.length)
        return void (dataallStatus.value = endText || (commentList.value.length ? 'meslistdatanone' : emptyWord()))
      const isShort = commentList.value.length < shortList
      if (place !== 'above') commentPost.index = page
      commentPost.bottomAllLoaded = isShort
      dataallStatus.value = isShort ? 'meslistdatanone' : true
      if (isPosts) keepPage(page, rows)
    } catch (failure) {
      if (!(failure instanceof CallFailure)) throw failure
      commentPost.bottomAllLoaded = false
      dataallStatus.value = failure.word
    }
  }

  function loadBottom() {
    if (!commentPost.bottomAllLoaded) getCommentList(commentPost.index + 1)
  }

  function insert(comment: CommentRecord, position = 0) {
    commentList.value.splice(position, 0, comment)
    dataallStatus.value = options.totalNum + 1 < perPage ? 'meslistdatanone' : true
  }

  return {
    commentList,
    commentPost,
    dataallStatus,
    sort,
    master,
    popupNum,
    pageCount,
    getCommentList,
    loadBottom,
    insert,
  }
}
