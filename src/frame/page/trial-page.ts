import { createApp, h, KeepAlive, nextTick, ref, type VNodeChild } from 'vue'
import { setupApp } from '../start/setup-app'

/** For unit tests: a cached page that uses a piece of the toolkit, and that the reader leaves and comes back to. */
export function openPage<Piece>(usePiece: () => Piece, content: () => VNodeChild = () => null) {
  const isShown = ref(true)
  const pieces: Piece[] = []
  const page = {
    setup() {
      pieces.push(usePiece())
      return () => h('div', [content()])
    },
  }
  // The program's page cache holds a wrapper around the page, too.
  const wrapper = { render: () => h('div', [h(page)]) }
  const app = createApp({ render: () => h(KeepAlive, () => (isShown.value ? h(wrapper) : null)) })
  setupApp(app)
  app.mount(document.createElement('div'))

  function show(shown: boolean) {
    isShown.value = shown
    return nextTick()
  }
  return { piece: pieces[0], leave: () => show(false), comeBack: () => show(true), close: () => app.unmount() }
}
