import { ref } from 'vue'

export const isNight = ref(false)

/** The colours themselves stand in the style sheet. */
export function setDayNight(night: boolean) {
  isNight.value = night
  document.documentElement.classList.toggle('night', night)
}
