/** "…x1920x1080": the last two parts of a video's size text. Taller than wide when the first of them is greater. */
export function isUpright(vodType: string) {
  const [first, second] = vodType.split('x').slice(-2).map(Number)
  return first > second
}

/** Moments and topics show videos in their proportions; other content in one box for all. */
export function videoBox(contentType: string, vodType: string) {
  if (contentType !== 'topic_detail' && contentType !== 'moment_detail') return undefined
  return isUpright(vodType) ? { width: '1.95rem', height: '3.45rem' } : { width: '100%', height: '1.95rem' }
}
