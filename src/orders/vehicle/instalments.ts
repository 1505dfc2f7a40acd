import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

function readInstalments(stored: unknown) {
  const plan = read.record(stored)
  return {
    eachNum: read.asSent(plan.eachNum),
    eachFee: read.asSent(plan.eachFee),
    /** Principal and fee of one instalment. */
    prinAndFee: read.asSent(plan.prinAndFee),
    totalFee: read.number(plan.totalFee),
  }
}

/** Amounts are in yuan, as they were stored. */
export type Instalments = ReturnType<typeof readInstalments>

/** The plan that the reader chose before a deposit order's page opened. The key's spelling is its writer's. */
export const chosenInstalments = handOver('installmient', readInstalments)
