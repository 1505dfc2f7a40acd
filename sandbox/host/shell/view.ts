/** A part of the shell's page that is known to be there. */
export function part<Kind extends HTMLElement = HTMLElement>(selector: string, within: ParentNode = document): Kind {
  const found = within.querySelector<Kind>(selector)
  if (!found) throw new Error(`The shell lacks ${selector}`)
  return found
}

/** A screen of the app: a title bar above a page, or above a screen of the app's own. */
export function createView(content: HTMLElement, name: string) {
  const root = part('.view', document.importNode(part<HTMLTemplateElement>('template').content, true))
  const title = part('h1', root)
  title.textContent = name
  root.append(content)
  return {
    root,
    content,
    title,
    bar: part('.bar', root),
    back: part('.back', root),
    share: part('.share', root),
    extra: part('.extra', root),
  }
}

export type View = ReturnType<typeof createView>
