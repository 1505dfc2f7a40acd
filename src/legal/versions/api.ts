/*
 * Loads an app's releases page by page, and the notes of a single one. The `appVersion` of a row,
 * with the same `bundleId`, is what the request for its notes needs. `readNoteBlocks` then turns
 * the answer's `remark` into blocks.
 */
import { answerOf, callByName, httpClient, read, rowsOf } from '@/frame/server'
import { readNoteBlocks } from './note-blocks'

/**
 * Sent as `limit`, and exported so that paging code can count with the same number.
 */
export const versionsPerPage = 20

function readVersion(row: unknown) {
  const { appVersion, createDate } = read.record(row)
  return { appVersion: read.text(appVersion), createDate: read.time(createDate) }
}

export const fetchVersionHistory = (bundleId: string, page: number) =>
  rowsOf(callByName('fetchVersionHistory', { bundleId, page, limit: versionsPerPage }), readVersion)

/** Gives nothing for a release without readable notes. */
export const fetchVersionNotes = (appVersion: string, bundleId: string) =>
  answerOf(
    httpClient.get('forum/public/motorotherController/action-20092', { params: { appVersion, bundleId } }),
    note => read.nonEmpty(readNoteBlocks(read.record(note).remark)),
  )
