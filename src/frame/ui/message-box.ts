import { h } from 'vue'
import { openLayer } from './layer'
import MessageBox, { type MessageBoxOptions } from './MessageBox.vue'

/** Asks the reader. Settles with "confirm" for yes and "cancel" for everything else; never rejects. */
export function messageBox(options: MessageBoxOptions): Promise<'confirm' | 'cancel'> {
  return new Promise(resolve => {
    const close = openLayer(() =>
      h(MessageBox, {
        ...options,
        onAnswer(answer: 'confirm' | 'cancel') {
          close()
          resolve(answer)
        },
      }),
    )
  })
}
