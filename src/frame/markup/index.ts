export { default as RichText } from './RichText.vue'
export { sanitise, sanitiseToNodes, type MarkupProfile } from './sanitise'
