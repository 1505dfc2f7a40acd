const loads = new Map<string, Promise<void>>()

function load(address: string) {
  return new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = address
    script.onload = () => resolve()
    script.onerror = () => {
      loads.delete(address)
      script.remove()
      reject(new Error('资源加载失败'))
    }
    document.head.append(script)
  })
}

/** Runs an outside script once, however often it is asked for. A failed one is tried again by the next request. */
export function loadScript(address: string) {
  const script = loads.get(address) ?? load(address)
  loads.set(address, script)
  return script
}
