import { ref } from 'vue'
import { requireLogin, useSubmit } from '@/frame/page'

/** A gift that is claimed once. The request goes out with or without a login: the server decides. */
export function useClaim(send: () => Promise<unknown>, wasClaimed = false) {
  const isClaimed = ref(wasClaimed)
  const claim = useSubmit(
    async () => {
      requireLogin()
      await send()
      isClaimed.value = true
    },
    { failure: () => '当前用户不可领取' },
  )
  return { isClaimed, claim }
}
