/*
 * Loads the notices for authors page by page and turns each raw row into typed fields.
 */
import { httpClient, read, rowsOf } from '@/frame/server'
import { isSet } from '../answers'

export function readNotice(raw: unknown) {
  const { noticeTitle, noticeContent, createTime, importance } = read.record(raw)
  return {
    noticeTitle: read.text(noticeTitle),
    noticeContent: read.text(noticeContent),
    createTime: read.text(createTime),
    importance: isSet(importance),
  }
}

export type AuthorNotice = ReturnType<typeof readNotice>

/**
 * `read.listData` tells `rowsOf` where this answer keeps its rows; each row then goes through
 * `readNotice`.
 */
export const fetchAuthorNotices = (params?: { limit: number; page: number }) =>
  rowsOf(httpClient.get('/uic/author/notice/list', { params }), readNotice, read.listData)
