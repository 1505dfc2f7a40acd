import { createApp, h } from 'vue'
import MessageBox, { type MessageBoxOptions } from './MessageBox.vue'

/** Asks the reader. Settles with "confirm" for yes and "cancel" for everything else; never rejects. */
export function messageBox(options: MessageBoxOptions): Promise<'confirm' | 'cancel'> {
  return new Promise(resolve => {
    const place = document.body.appendChild(document.createElement('div'))
    const dialog = createApp({
      render: () =>
        h(MessageBox, {
          ...options,
          onAnswer(answer: 'confirm' | 'cancel') {
            dialog.unmount()
            place.remove()
            resolve(answer)
          },
        }),
    })
    dialog.mount(place)
  })
}
