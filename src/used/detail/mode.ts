import { queryText } from '@/frame/address'

/** Who shows the detail. The business app counts as a mini program too. */
export function modeOf(query: Record<string, unknown>) {
  const isSet = (flag: string) => ['true', 'True'].includes(queryText(query[flag]))
  const isBusiness = isSet('isBusiness')
  return {
    isBusiness,
    isProgram: isBusiness || isSet('isProgram') || window.isMiniprogram,
    needsAppToWrite: isSet('isProgram') && !isBusiness,
  }
}

export type DetailMode = ReturnType<typeof modeOf>
