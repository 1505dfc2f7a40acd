import { ref, shallowRef } from 'vue'
import { replyId, textOf, writerOf, type CommentRecord } from '@/content/comment'
import { toggleLike } from '@/content/like'
import { AppCall } from '@/frame/host'
import { isDesktopSiteVisit, openApp } from '@/frame/open-app'
import { isOssMode, optional, requireLogin, useHostAnswer, useSubmit, usePageTimers } from '@/frame/page'
import { isRefusal, read } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { fetchReplyContents } from './api'
import type { CircleMoment, MomentReply } from './moment'

const alreadyLiked = 603001

/** The server lists a new comment only after a while. */
const listedAfter = 2000

/** Liking and commenting on a moment. The counts change in the moment's own record, so that the whole page sees them. */
export function useMomentActions(shown: () => CircleMoment, onLike: (isLiked: boolean) => void) {
  const expectAnswer = useHostAnswer()
  const { after } = usePageTimers()

  /** In a browser only the web OSS mode likes and comments; everybody else is led to the app. */
  function mayAct() {
    if (!isDesktopSiteVisit()) return requireLogin({ inApp: true, social: true })
    openApp()
    return false
  }

  const like = useSubmit(
    async () => {
      const moment = shown()
      try {
        onLike(await toggleLike(moment, { id: moment.pid || moment.id, idtype: 'essay_detail' }))
      } catch (failure) {
        if (isRefusal(failure) && failure.code === alreadyLiked) {
          moment.praise = 1
          moment.praisecnt++
        }
        throw failure
      }
    },
    { may: mayAct, failure: '' },
  )

  async function showComment(id: unknown) {
    const moment = shown()
    if (read.number(id) !== Number(moment.id)) return
    const replies = await optional(fetchReplyContents(moment.id))
    if (!replies) return
    moment.replyContentList = replies
    moment.replycnt++
    toast({ message: '评论成功', position: 'bottom' })
  }

  function commentInApp({ id, type }: CircleMoment) {
    if (!AppCall.isAppVersionGreatThan('1.0.0')) return toast('请升级至1.0.0版本之后参与')
    expectAnswer('updataCircleRelease', answer => after(listedAfter, () => showComment(read.record(answer).id)))
    AppCall.goToComment({ autherName: '', id, realityid: '', contentType: type, type: 'normal' })
  }

  const isCommenting = ref(false)
  /** Whom the comment answers; nobody when it is about the moment itself. */
  const answered = shallowRef<MomentReply>()

  function comment(reply?: MomentReply) {
    if (!mayAct()) return
    answered.value = reply
    if (isOssMode()) isCommenting.value = true
    else commentInApp(shown())
  }

  /** The quick box closes, with what the reader has written or without. */
  function endComment(written?: CommentRecord) {
    isCommenting.value = false
    if (!written) return
    shown().replyContentList.unshift({
      realityid: replyId(written),
      auther: writerOf(written),
      content: textOf(written),
    })
    shown().replycnt++
  }

  return { like, comment, isCommenting, answered, endComment }
}
