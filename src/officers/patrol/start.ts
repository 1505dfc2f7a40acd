import type { Ref } from 'vue'
import { AppCall } from '@/frame/host'
import { goTo, requireApp, useSubmit, useVisit, whilePageOpen } from '@/frame/page'
import { CallFailure, isRefusal } from '@/frame/server'
import { readerId } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import type GoPatrol from '../components/GoPatrol.vue'
import {
  fetchPatrolData,
  isNothingToPatrol,
  pullCommonPatrolTask,
  pullExclusivePatrolTask,
  sources,
  type PatrolState,
} from './api'
import { hasReadRules, inspectCarSource, viewDetails } from './hand-overs'
import { reachedLimit } from './limits'
import { findLoss } from './lost-task'

interface Variant {
  state: Ref<PatrolState | undefined>
  popup: Readonly<Ref<Pick<InstanceType<typeof GoPatrol>, 'init'> | null>>
  /** Told when an officer who isn't formal starts an exclusive patrol. */
  notFormal?: string
  /** Runs when the officer declines a new task in place of a lost one. */
  decline: () => unknown
  /** Added to the address of the host's patrol screen. */
  commonQuery?: () => string
}

const nothingToPatrol = '暂无可巡查机器人，请稍后再来'

/** Whether a listing is ready. A request without an answer counts as none, unless a busy server says why. */
async function pull(source: number) {
  try {
    await (source === sources.common ? pullCommonPatrolTask() : pullExclusivePatrolTask())
    return true
  } catch (failure) {
    const isLost = failure instanceof CallFailure && !isRefusal(failure) && !failure.message
    if (isNothingToPatrol(failure) || isLost) return false
    throw failure
  }
}

/** Starts a patrol: checks rights and limits, then the task under way, then pulls a listing and hands off. */
export function usePatrolStart({ state, popup, notFormal = '', decline, commonQuery = () => '' }: Variant) {
  const markVisit = useVisit()
  const notify = (title: string) => title && popup.value?.init(title)
  const steps = { may: () => Boolean(readerId()), failure: '获取数据失败' }

  whilePageOpen(() => void (inspectCarSource.take() && notify(nothingToPatrol)))

  function handOff(source: number) {
    if (source === sources.exclusive) goTo('/inspector/inspect-car-source')
    // The host knows its patrol screen by the bare path, which `openInNewView` would give this site's origin.
    else AppCall.navigate({ type: 'url_router_link', jumpUrl: '/inspector/inspectorDetail' + commonQuery() })
  }

  async function pullAndHandOff(source: number) {
    const hasStayed = markVisit()
    const isReady = await pull(source)
    if (!hasStayed()) return
    if (isReady) handOff(source)
    else notify(nothingToPatrol)
  }
  // Taps are ignored while the next screen opens.
  const goTheRounds = useSubmit(pullAndHandOff, { ...steps, wait: 500 })
  const pullExclusive = () => goTheRounds(sources.exclusive)

  async function checkTaskUnderWay() {
    const fresh = await fetchPatrolData()
    return state.value?.waitCheck ? findLoss(fresh, fresh.secondHandCarId) : undefined
  }

  const startPatrolFun = useSubmit(checkTaskUnderWay, {
    ...steps,
    done: loss =>
      loss
        ? popup.value?.init(loss.title, { ...loss, cancelFun: decline, confirmFun: pullExclusive })
        : pullExclusive(),
  })

  function start(source: number) {
    const isExclusive = source === sources.exclusive
    if (isExclusive && !AppCall.isAppVersionGreatThan('1.0.0')) return toast('请升级至最新版本')
    if (isExclusive && !state.value?.isFormalCheck) return notify(notFormal)
    const limit = reachedLimit(source, state.value)
    if (limit) return notify(limit)
    if (!hasReadRules(source)) return viewDetails(`source=${source}`, state.value)
    return isExclusive ? startPatrolFun() : requireApp() && goTheRounds(source)
  }

  /** For a state that was lost when the page opened. */
  const startWithState = useSubmit<[source: number], PatrolState>(fetchPatrolData, {
    ...steps,
    done(fresh, source) {
      state.value = fresh
      start(source)
    },
  })

  return (source: number) => (state.value || !readerId() ? start(source) : startWithState(source))
}
