import { onMounted, ref } from 'vue'
import { optional } from '@/frame/page'
import { fetchProfessionList, type ProfessionTree } from './api'

/** Empty until it has arrived, and when it can't be had. */
export function useProfessions() {
  const trades = ref<ProfessionTree>([])
  onMounted(async () => (trades.value = (await optional(fetchProfessionList())) ?? []))
  return trades
}
