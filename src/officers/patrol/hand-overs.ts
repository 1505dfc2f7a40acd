import { goTo, handOver } from '@/frame/page'
import { read } from '@/frame/server'
import { ownLocal } from '@/frame/session'
import { readPatrolState, type PatrolState } from './api'

export const patrolData = handOver('patrolData', stored => read.ifFilled(stored, readPatrolState), ownLocal)

/** The sources whose description has been read. */
export const inspectReadList = handOver(
  'inspectReadList',
  stored => read.list(stored, source => read.number(source)),
  ownLocal,
)

/** Left by the listing patrol when there was nothing to patrol, for the page below it to say so. */
export const inspectCarSource = handOver('inspectCarSource', read.number, ownLocal)

export const hasReadRules = (source: number) => Boolean(inspectReadList.peek()?.includes(source))

export function viewDetails(query: string, state?: PatrolState) {
  if (state) patrolData.give(state)
  else patrolData.drop()
  goTo(`/inspector/task-description?${query}`)
}
