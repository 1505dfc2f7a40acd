import { computed, ref } from 'vue'
import { skipDetail } from '@/content/open-content'
import { useDetail } from '@/frame/page'
import { read } from '@/frame/server'
import type { Work } from '../work'
import { fetchCollegeModuleEssays, fetchCollegeSubModules, type CollegeSubModule } from './api'

/** The sub-modules of a module, and the essays of the chosen one. `withoutSubModules` gives the essays of a module that has none. */
export function useSubModules(moduleId: string, withoutSubModules: () => Promise<Work[]> = async () => []) {
  const loaded = ref<CollegeSubModule[]>()
  const subModules = computed(() => loaded.value ?? [])
  const chosen = ref(0)

  const essays = useDetail(
    async () => {
      loaded.value ??= await fetchCollegeSubModules(moduleId)
      const subModule = loaded.value[chosen.value]
      return read.nonEmpty(await (subModule ? fetchCollegeModuleEssays(subModule.id) : withoutSubModules()))
    },
    { of: () => chosen.value },
  )

  return { subModules, chosen, essays }
}

export const openEssay = ({ type, subject, id }: Pick<Work, 'type' | 'subject' | 'id'>) =>
  skipDetail({ type, subject, id })
