import { toast } from './toast'

/** For older web views and pages without https, which copy only what is selected: the root keeps a place for that. */
function copySelected(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.querySelector('.open-app-clipboard')?.append(field)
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
