export { default as RichText } from './RichText.vue'
export { sanitise, type MarkupProfile } from './sanitise'
