import type { Component } from 'vue'
import type { SubjectBlock } from './config'
import ShowAward from './ShowAward.vue'
import ShowAwardItem from './ShowAwardItem.vue'
import ShowCountdown from './ShowCountdown.vue'
import ShowVideo from './ShowVideo.vue'

/** What draws each kind of block. The form has two views, between which the page chooses. */
export const blockViews: Record<Exclude<SubjectBlock['type'], 'from'>, Component> = {
  img: ShowAwardItem,
  award: ShowAward,
  countdown: ShowCountdown,
  video: ShowVideo,
}
