/** An element with its class and what stands in it; texts stay texts. */
export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  ...children: (Node | string)[]
) {
  const created = document.createElement(tag)
  created.className = className
  created.append(...children)
  return created
}
