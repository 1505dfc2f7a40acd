export { followAnchor } from './anchors'
export { default as RichText } from './RichText.vue'
export { pictureAddress, settle } from './pictures'
export { sanitiseInParts, sanitiseToNodes } from './sanitise'
