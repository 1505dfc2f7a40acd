import { createApp, type VNode } from 'vue'

/** Shows something above the page until the function that it gives is called. */
export function openLayer(render: () => VNode) {
  const place = document.body.appendChild(document.createElement('div'))
  const layer = createApp({ render })
  layer.mount(place)
  return () => {
    layer.unmount()
    place.remove()
  }
}
