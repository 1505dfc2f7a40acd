import { read } from '@/frame/server'

/** A chip under a thread or topic; it opens what it names. */
export interface ContentLabel {
  businessId: read.Id
  type: string
  subject: string
}

export function readLabel(raw: unknown): ContentLabel {
  const { businessId, type, subject } = read.record(raw)
  return { businessId: read.asSent(businessId), type: read.text(type), subject: read.text(subject) }
}
