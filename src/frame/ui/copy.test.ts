/*
 * Checks the result and the toast of `copyText` when the clipboard works, when only the command
 * does, and when neither does.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { copyText } from './copy'

// The toast would otherwise stay in the body until its timer ends.
afterEach(() => {
  vi.unstubAllGlobals()
  document.body.replaceChildren()
})

/** Web views differ in which of the two ways to copy they have. */
function stubCopying({ clipboard, command }: { clipboard: boolean; command: boolean }) {
  // The rejection is what leads `copy` to the selected-text way.
  const writeText = () => (clipboard ? Promise.resolve() : Promise.reject(new Error('denied')))
  vi.stubGlobal('navigator', { clipboard: { writeText } })
  // Assigned directly, so `unstubAllGlobals` doesn't undo it; each case sets it anew.
  document.execCommand = () => command
}

test.each([
  { clipboard: true, command: false, isCopied: true, said: '复制成功' },
  { clipboard: false, command: true, isCopied: true, said: '复制成功' },
  { clipboard: false, command: false, isCopied: false, said: '复制失败' },
])('says "$said" with clipboard $clipboard and command $command', async ({ isCopied, said, ...ways }) => {
  stubCopying(ways)
  expect(await copyText('VL20260001')).toBe(isCopied)
  expect(document.querySelector('.toast')?.textContent).toBe(said)
})
