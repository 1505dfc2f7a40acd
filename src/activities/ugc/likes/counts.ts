/*
 * Builds the line of views and likes, prefixed as final unless told otherwise.
 */
import { formatCount } from '@/frame/format'
import type { UgcEssay } from '../essay'

export const likeCounts = ({ viewCnt, praiseCnt }: UgcEssay, isFinal = true) =>
  `${isFinal ? '截止活动结束 ' : ''}${formatCount(viewCnt)}浏览 ${formatCount(praiseCnt)}赞`
