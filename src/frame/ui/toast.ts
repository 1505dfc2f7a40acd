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
  const box = document.createElement('div')
  box.className = className
  box.setAttribute('role', 'status')
  const text = document.createElement('span')
  text.className = 'toast__text'
  text.textContent = message
  box.append(text)
  return document.body.appendChild(box)
}

/** A short message. A newer one replaces it, and the function that it gives ends it early. */
export function toast(options: string | ToastOptions) {
  const { message, duration = 2000, position = 'middle' } = typeof options === 'string' ? { message: options } : options
  if (!message) return () => {}
  clear()
  const own = (shown = show(`toast toast--${position}`, message))
  timer = window.setTimeout(clear, duration)
  return () => {
    if (shown === own) clear()
  }
}

/** Blocks taps until it is lifted; `say` changes its text. Messages that come meanwhile show below it. */
export function loadingToast() {
  clear()
  const blocker = show('toast toast--middle toast--loading', '加载中...')
  return {
    say: (message: string) => void (blocker.children[0].textContent = message),
    lift: () => blocker.remove(),
  }
}
