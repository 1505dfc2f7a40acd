import { formatDate } from '@/frame/format'
import { answerOf, httpClient, read, unanswered } from '@/frame/server'
import { plainGet } from '@/frame/server/plain-get'

/** One version of a published document. Without `htmlUrl` there is no text, without a time `date` is empty. */
interface ProtocolRecord {
  date: string
  htmlUrl: string
}

/** A document of the catalogue, as it stands now. */
export interface ProtocolEntry extends ProtocolRecord {
  id: string
  name: string
  /** The documents of its group, in the order of their tabs. */
  relationIds: string[]
}

const dateOf = (time: unknown) => formatDate(time, 'YYYY年MM月DD日')

function readEntry(row: unknown): ProtocolEntry {
  const { id, name, htmlUrl, updateTime, relationIds } = read.record(row)
  return {
    id: read.text(id),
    name: read.text(name),
    htmlUrl: read.text(htmlUrl),
    date: dateOf(updateTime),
    relationIds: read.text(relationIds).match(/[^,\s]+/g) ?? [],
  }
}

function readRecord(row: unknown): ProtocolRecord {
  const { createTime, htmlUrl } = read.record(row)
  return { date: dateOf(createTime), htmlUrl: read.text(htmlUrl) }
}

export const fetchProtocolList = () =>
  answerOf(httpClient.get('expands/protocol/list', { params: { packageType: 1 } }), rows => read.list(rows, readEntry))

export const fetchProtocolEntry = async (name: string) => (await fetchProtocolList()).find(entry => entry.name === name)

export const fetchProtocolRecords = (protocolId: string) =>
  answerOf(httpClient.get('expands/protocol/listRecord', { params: { protocolId } }), rows =>
    read.list(rows, readRecord),
  )

/** A document's markup. An error page or JSON gives the empty text; a lost connection rejects. */
export async function fetchRawDocument(url: string) {
  const answer = await plainGet(url).catch(unanswered)
  return typeof answer === 'string' ? answer : ''
}
