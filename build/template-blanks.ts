import type { CompilerOptions } from 'vue/compiler-sfc'

type Transform = NonNullable<CompilerOptions['nodeTransforms']>[number]
type Node = Parameters<Transform>[0]

const rootNode = 0
const elementNode = 1
const textNode = 2

function dropBlanksBelow(node: Node) {
  if (node.type !== rootNode && (node.type !== elementNode || node.tag === 'pre')) return
  const { children } = node
  const isTagAt = (index: number) => !children[index] || children[index].type === elementNode
  node.children = children.filter((child, index) => {
    if (child.type !== textNode) return true
    if (isTagAt(index - 1) && /^ *\n/.test(child.loc.source)) child.content = child.content.replace(/^ /, '')
    if (isTagAt(index + 1) && /\n *$/.test(child.loc.source)) child.content = child.content.replace(/ $/, '')
    return child.content !== ''
  })
  node.children.forEach(dropBlanksBelow)
}

/**
 * A line break between a text and a tag is the formatter's, not a blank: "收到<b>3</b>个" stays without blanks
 * however it is laid out. Vue treats a line break between two tags the same way.
 * It runs once, from the root: the compiler's own steps take `v-if`, `v-for` and slots apart.
 */
export const dropBlanksAtTags: Transform = node => {
  if (node.type === rootNode) dropBlanksBelow(node)
}
