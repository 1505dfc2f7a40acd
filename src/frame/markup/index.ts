export { default as RichText } from './RichText.vue'
export { sanitise, sanitiseInParts, sanitiseToNodes, type MarkupProfile } from './sanitise'
