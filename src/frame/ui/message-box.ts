import { h } from 'vue'
import { onPageChange } from '../page/page-life'
import { openLayer } from './layer'
import MessageBox, { type MessageBoxOptions } from './MessageBox.vue'

/** Asks the reader. Settles with "confirm" for yes and "cancel" for everything else, leaving the page too. */
export function messageBox(options: MessageBoxOptions): Promise<'confirm' | 'cancel'> {
  return new Promise(resolve => {
    function onAnswer(answer: 'confirm' | 'cancel') {
      forget()
      close()
      resolve(answer)
    }
    const forget = onPageChange(() => onAnswer('cancel'))
    const close = openLayer(() => h(MessageBox, { ...options, onAnswer }))
  })
}
