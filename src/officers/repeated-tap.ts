import type { Submit } from '@/frame/page'
import { toast } from '@/frame/ui/toast'

/** Answers a tap that comes while the submission is under way. */
export const submitOrTell = (submit: Submit) => (submit.busy ? toast('正在发送数据') : submit())
