import { inject } from 'vue'
import { AppCall } from '@/frame/host'

/** The last steps of `useSubmit` for a creator's or an occupation's application. */
export function useReceivedSteps() {
  const reload = inject('reload', () => {})
  return {
    success: '你的申请已经收到，审核预计3个工作日完成，请耐心等待~',
    wait: 2000,
    done: () => (window.isClient ? AppCall.close() : reload()),
  }
}
