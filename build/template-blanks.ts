import type { CompilerOptions } from 'vue/compiler-sfc'

type Transform = NonNullable<CompilerOptions['nodeTransforms']>[number]

const elementNode = 1
const textNode = 2

/**
 * A line break between a text and a tag is the formatter's, not a blank: "收到<b>3</b>个" stays without blanks
 * however it is laid out. Vue treats a line break between two tags the same way.
 */
export const dropBlanksAtTags: Transform = node => {
  if (node.type !== elementNode || node.tag === 'pre') return
  const { children } = node
  const isTagAt = (index: number) => !children[index] || children[index].type === elementNode
  const kept = children.filter((child, index) => {
    if (child.type !== textNode) return true
    if (isTagAt(index - 1) && /^ *\n/.test(child.loc.source)) child.content = child.content.replace(/^ /, '')
    if (isTagAt(index + 1) && /\n *$/.test(child.loc.source)) child.content = child.content.replace(/ $/, '')
    return child.content !== ''
  })
  // In place: the compiler already holds this list as the fallback of a slot.
  children.splice(0, children.length, ...kept)
}
