import type * as Phone from './backPress'

/** The uppermost last. */
const open: { close: () => void; byKeyOnly: boolean }[] = []

function handleNavigation(event: NavigateEvent) {
  const layers = open.filter(({ byKeyOnly }) => !byKeyOnly)
  // The app's own steps back are not the user's: they may come with a dialog that has just opened.
  if (!layers.length || event.navigationType !== 'traverse' || !event.userInitiated) return
  // A browser keeps the page only once after each press on it. Then the page goes, and nothing may stay over the next.
  const isKept = event.cancelable
  if (isKept) event.preventDefault()
  for (const { close } of isKept ? layers.slice(-1) : layers.reverse()) close()
}

/** Whether the key has done its work as it went down. */
let isEscapeUsed = false

function handleKey({ key, isComposing }: KeyboardEvent) {
  if (key !== 'Escape') return
  // While a word is being composed, the key ends that.
  isEscapeUsed = isComposing || open.length > 0
  if (!isComposing) open.at(-1)?.close()
}

/** The library of the drawers would close one as the key comes up, even when the key has closed a window over it. */
function handleKeyUp(event: KeyboardEvent) {
  if (event.key === 'Escape' && isEscapeUsed) event.stopPropagation()
}

// Older browsers have no such events; there, Back always leaves the page.
globalThis.window?.navigation?.addEventListener('navigate', handleNavigation)
// Text fields keep their keys to themselves: they come here first.
globalThis.window?.addEventListener('keydown', handleKey, true)
globalThis.window?.addEventListener('keyup', handleKeyUp, true)

export const onBackPress: typeof Phone.onBackPress = (close, byKeyOnly = false) => {
  const entry = { close, byKeyOnly }
  open.push(entry)
  return () => {
    open.splice(open.indexOf(entry), 1)
  }
}
