import './toast.css'

interface ToastOptions {
  message: string
  duration?: number
  position?: 'middle' | 'bottom'
}

let shown: HTMLElement | undefined
let timer: number | undefined

function clear() {
  clearTimeout(timer)
  shown?.remove()
  shown = undefined
}

/** Gives a function that ends the message, unless a newer one has taken its place. */
function show(className: string, message: string) {
  clear()
  const own = (shown = document.createElement('div'))
  own.className = className
  own.setAttribute('role', 'status')
  const text = document.createElement('span')
  text.className = 'toast__text'
  text.textContent = message
  own.append(text)
  document.body.append(own)
  return () => {
    if (shown === own) clear()
  }
}

/** A short message. A newer one replaces it, and the function that it gives ends it early. */
export function toast(options: string | ToastOptions) {
  const { message, duration = 2000, position = 'middle' } = typeof options === 'string' ? { message: options } : options
  if (!message) return () => {}
  const end = show(`toast toast--${position}`, message)
  timer = window.setTimeout(clear, duration)
  return end
}

/** Blocks taps until the function that it gives is called. */
export const loadingToast = (message = '加载中...') => show('toast toast--middle toast--loading', message)
