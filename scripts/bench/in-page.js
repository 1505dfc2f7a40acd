// Runs in a measured page before its own scripts.

const nextFrame = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))

const measured = {
  /** Long tasks hold up taps by what they take beyond 50 ms. */
  blocked: 0,
  intervals: new Set(),
  /** Frames that kept the screen still for more than 50 ms. */
  longFrames: 0,

  /** The time when a text of the page stands on the screen. */
  async painted(text) {
    while (!(document.getElementById('app') ?? document.body)?.textContent.includes(text)) await nextFrame()
    await nextFrame()
    return performance.now()
  },

  /** How long a change to another page takes, from the tap until the new page is painted. */
  async change(path) {
    const start = performance.now()
    await window.$vueApp.config.globalProperties.$router.push(path)
    await nextFrame()
    return performance.now() - start
  },
}
window.measured = measured

const observe = (type, note) =>
  new PerformanceObserver(list => list.getEntries().forEach(note)).observe({ type, buffered: true })
observe('longtask', entry => (measured.blocked += entry.duration - 50))
observe('long-animation-frame', () => measured.longFrames++)

const { setInterval, clearInterval } = window
window.setInterval = (...values) => {
  const id = setInterval(...values)
  measured.intervals.add(id)
  return id
}
window.clearInterval = id => {
  measured.intervals.delete(id)
  clearInterval(id)
}
