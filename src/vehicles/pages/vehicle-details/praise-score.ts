import { computed } from 'vue'
import { tellRefusal, useDetail } from '@/frame/page'
import { read } from '@/frame/server'
import { store } from '@/frame/session'
import { fetchGoodsPraiseScore, type PraiseScore } from '../../api'

const mostKept = 6

/** The scores that the rider has seen in this session. When there are too many, the first one stays. */
function keep(id: string, { score, ...rest }: PraiseScore) {
  const kept = read.list(sessionStorage.getItem('userReports'), read.record).filter(report => String(report.id) !== id)
  if (kept.length >= mostKept) kept.splice(1, 1)
  store(sessionStorage, 'userReports', [...kept, { ...rest, id, score: /^[1-9]$/.test(score) ? `${score}.0` : score }])
}

/** What riders think of a model: a score with one decimal, or "--" when nobody has rated it. */
export function usePraiseScore(id: string) {
  const { content } = useDetail(async () => {
    const praise = await fetchGoodsPraiseScore(id).catch(failure => tellRefusal(failure, '获取失败'))
    keep(id, praise)
    const isUnrated = !praise.totalNums && ['8.0', ''].includes(praise.totalScore)
    return isUnrated ? '--' : praise.totalScore
  })
  return computed(() => content.value ?? '--')
}
