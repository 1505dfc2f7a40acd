import { ref, shallowRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { withQuery } from '@/frame/address'
import { goTo, isOssMode, requireLogin, useSubmit } from '@/frame/page'
import { isReader, store } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import { deleteReply } from './api'
import { replyId, writerOf, type CommentRecord } from './comment'
import { askForComment } from './comment-hand-over'
import { toggleLike } from './like'
import { shownItem } from './shown-item'

type Operation = 'edit' | 'delete' | 'report' | 'reply'

interface Options {
  /** What riders can do with a comment of their own. */
  own: () => Operation[]
  /** The paged replies have a like service and a place of insertion of their own. */
  isPaged?: boolean
  onLike?: (comment: CommentRecord) => void
  onDelete?: (comment: CommentRecord) => void
  /** The comment writer is about to open. */
  onReply?: () => void
  /** Takes an answer in the web OSS mode, in place of the comment writer. */
  onQuickReply?: (comment: CommentRecord, index: number) => void
}

/** What riders do with a comment. Without one, the operations take the comment whose sheet was opened last. */
export function useReplyActions({ own, isPaged, onLike, onDelete, onReply, onQuickReply }: Options) {
  const route = useRoute()
  const router = useRouter()
  const isPosts = route.name === 'posts'

  const actionsData = shallowRef<CommentRecord>()
  const commentListIndex = ref(0)

  /** Outside the thread page, a browser's reader is led to the app. */
  const mayAct = () => requireLogin({ inApp: !isPosts, social: true })

  const thumbsUp = useSubmit(
    async (comment: CommentRecord) => {
      await toggleLike(comment, { ...shownItem(route), realityid: replyId(comment) }, isPaged ? 'reply' : 'forum')
      onLike?.(comment)
    },
    { may: mayAct, failure: '' },
  )

  function goCom(comment = actionsData.value, index = commentListIndex.value) {
    if (!comment || !mayAct()) return
    if (onQuickReply && isOssMode()) return onQuickReply(comment, index)
    // In a thread the app's reply editor answers, which gets the comment by its address.
    askForComment(isPosts ? {} : comment, index + (isPaged ? 2 : 1))
    if (isPosts) return goTo(withQuery('/newposts', { fid: comment.fid, pid: comment.pid, tid: comment.tid }))
    router.push({ query: route.query, hash: `#${route.path.split('/')[1]}$review` })
    onReply?.()
  }

  function getReport() {
    const comment = actionsData.value
    if (!comment || !mayAct()) return
    goTo(withQuery('/Report', { id: replyId(comment), idtype: shownItem(route).idtype, name: writerOf(comment) }))
  }

  const remove = useSubmit(
    async (comment: CommentRecord) => {
      await deleteReply(comment.id)
      toast({ message: '删除评论成功', duration: 1000 })
      onDelete?.(comment)
    },
    { may: mayAct, confirm: { message: '是否要删除该评论', confirmButtonText: '删除', cancelButtonText: '点错了' } },
  )
  const getDelete = () => actionsData.value && remove(actionsData.value)

  function editSkip() {
    const comment = actionsData.value
    if (!comment || !mayAct()) return
    if (comment.wholeMessage.includes('[attach]')) return toast('请通过Velorn网页版进行编辑')
    store(localStorage, 'detail', { ...comment, backMessage: comment.wholeMessage })
    goTo(withQuery('/newposts', { name: 'realityid', realityid: Number(comment.realityid) || '', pid: comment.pid }))
  }

  const operations: Record<Operation, { name: string; callback: () => void }> = {
    edit: { name: '编辑', callback: editSkip },
    delete: { name: '删除', callback: getDelete },
    report: { name: '举报', callback: getReport },
    reply: { name: '回复', callback: () => goCom() },
  }
  const actionStatus = ref(false)
  const actions = shallowRef([operations.report, operations.reply])

  /** Opens the sheet of a comment. Links, quotes and players within its text answer taps themselves. */
  function getAction({ target }: Event, comment: CommentRecord, index: number) {
    if (target instanceof Element && target.closest('a, button, img, .quote, .youkuplayer')) return
    if ((window.isClient || !isPosts) && !mayAct()) return
    actionsData.value = comment
    commentListIndex.value = index
    const offered: Operation[] = isReader(comment.autherid) ? own() : ['report', 'reply']
    actions.value = offered.map(operation => operations[operation])
    // A comment that was written a moment ago has no id yet.
    actionStatus.value = Boolean(comment.dateline) && !actionStatus.value
  }

  return {
    actionsData,
    commentListIndex,
    actionStatus,
    actions,
    thumbsUp,
    getAction,
    goCom,
    getReport,
    getDelete,
    editSkip,
  }
}
