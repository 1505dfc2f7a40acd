import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { handOver, usePageHead } from '@/frame/page'
import { sitePicture } from '@/frame/ui/site-pictures'
import { readResult, type Participant } from './api'

export const quizTitle = '网络安全有奖小知识竞答'

/** From the quiz to the draw, or to the page of wrong answers. */
export const quizResult = handOver('securityActivity', readResult)

export const quizPicture = (name: string) => sitePicture(`2022/09/${name}.png`)

export const returnToMiniProgram = () => window.wx?.miniProgram.navigateBack({ delta: 1 })

/** Sets the title, and gives the participant whom the mini program named in the address. */
export function useQuizPage(): Participant {
  const { openId, mobile } = useRoute().query
  usePageHead({ title: quizTitle })
  return { openId: queryText(openId), mobile: queryText(mobile) }
}
