export { followAnchor } from './anchors'
export { default as RichText } from './RichText.vue'
export { sanitiseInParts, sanitiseToNodes } from './sanitise'
