import { ref } from 'vue'
import { skipDetail } from '@/content/open-content'
import { useDetail } from '@/frame/page'
import { read } from '@/frame/server'
import type { Work } from '../work'
import { fetchCollegeModuleEssays, fetchCollegeSubModules, type CollegeSubModule } from './api'

/**
 * The sub-modules of a module, and the essays of the chosen one, which whoever changes `chosen` loads.
 * `withoutSubModules` gives the essays of a module that has none.
 */
export function useSubModules(moduleId: string, withoutSubModules: () => Promise<Work[]> = async () => []) {
  const subModules = ref<CollegeSubModule[]>([])
  const chosen = ref(0)

  const essays = useDetail(async () => {
    if (!subModules.value.length) subModules.value = await fetchCollegeSubModules(moduleId)
    const subModule = subModules.value[chosen.value]
    return read.nonEmpty(await (subModule ? fetchCollegeModuleEssays(subModule.id) : withoutSubModules()))
  })

  return { subModules, chosen, essays }
}

export const openEssay = ({ type, subject, id }: Pick<Work, 'type' | 'subject' | 'id'>) =>
  skipDetail({ type, subject, id })
