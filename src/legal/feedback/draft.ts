import { handOver } from '@/frame/page'
import { read } from '@/frame/server'
import { ownLocal } from '@/frame/session'
import type { Report } from './api'

interface FeedbackDraft extends Report {
  consent: boolean
}

/** Without a stored draft it gives the empty form. */
export function readDraft(stored?: unknown): FeedbackDraft {
  const { contactWay, pictures, content, consent } = read.record(stored)
  return {
    contactWay: read.text(contactWay),
    pictures: read.list(pictures, read.text),
    content: read.text(content),
    consent: read.flag(consent),
  }
}

/** Keeps the form while the reader looks at an agreement or logs in. */
export const feedbackDraft = handOver('feedbackAction', readDraft, ownLocal)
