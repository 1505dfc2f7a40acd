import { toast } from './toast'

/** For older web views and pages without https, which copy only what is selected. */
function copySelected(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.append(field)
  field.select()
  field.setSelectionRange(0, text.length)
  const isCopied = document.execCommand('copy')
  field.remove()
  return isCopied
}

async function copy(text: string) {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copySelected(text)
  }
}

/** Copies the text and tells the reader whether that worked. An empty one does nothing. */
export async function copyText(text: string, success = '复制成功') {
  if (!text) return false
  const isCopied = await copy(text)
  toast(isCopied ? success : '复制失败')
  return isCopied
}

/** Makes a click on the entry page's hidden copy element copy the text, in place of an earlier one. */
export function bindCopyText(text = '') {
  const element = document.querySelector<HTMLElement>('.open-app-clipboard')
  if (element) element.onclick = () => copyText(text)
}
