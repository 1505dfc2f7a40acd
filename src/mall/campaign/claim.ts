import { computed, ref } from 'vue'
import { requireLogin, useSubmit } from '@/frame/page'

/** A gift that is claimed once. The request goes out with or without a login: the server decides. */
export function useClaim(send: () => Promise<unknown>, wasClaimed = () => false) {
  const isClaimedNow = ref(false)
  const claim = useSubmit(
    async () => {
      requireLogin()
      await send()
      isClaimedNow.value = true
    },
    { failure: () => '当前用户不可领取' },
  )
  return { isClaimed: computed(() => isClaimedNow.value || wasClaimed()), claim }
}
