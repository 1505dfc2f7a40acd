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

function show(className: string, message: string) {
  clear()
  shown = document.createElement('div')
  shown.className = className
  shown.setAttribute('role', 'status')
  const text = document.createElement('span')
  text.className = 'toast__text'
  text.textContent = message
  shown.append(text)
  document.body.append(shown)
  return shown
}

/** A short message. A newer one replaces it. */
export function toast(options: string | ToastOptions) {
  const { message, duration = 2000, position = 'middle' } = typeof options === 'string' ? { message: options } : options
  if (!message) return
  show(`toast toast--${position}`, message)
  timer = window.setTimeout(clear, duration)
}

/** Blocks taps until the function that it gives is called. */
export function loadingToast(message = '加载中...') {
  const own = show('toast toast--middle toast--loading', message)
  return () => {
    if (shown === own) clear()
  }
}
