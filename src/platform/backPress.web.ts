/** The uppermost last. */
const open: { close: () => void }[] = []

function handleNavigation(event: NavigateEvent) {
  // The app's own steps back are not the user's: they may come with a dialog that has just opened.
  if (!open.length || event.navigationType !== 'traverse' || !event.userInitiated) return
  // A browser keeps the page only once after each press on it. Then the page goes, and nothing may stay over the next.
  const isKept = event.cancelable
  if (isKept) event.preventDefault()
  for (const { close } of isKept ? open.slice(-1) : [...open].reverse()) close()
}

/** Whether the key has done its work as it went down. */
let isEscapeUsed = false

function handleKey({ key, isComposing }: KeyboardEvent) {
  if (key !== 'Escape') return
  // While a word is being composed, the key ends that.
  isEscapeUsed = isComposing || open.length > 0
  if (!isComposing) open.at(-1)?.close()
}

/** The side menu closes as the key comes up, even when the key has closed a window over the menu. */
function handleKeyUp(event: KeyboardEvent) {
  if (event.key === 'Escape' && isEscapeUsed) event.stopPropagation()
}

// Older browsers have no such events; there, Back always leaves the page.
globalThis.window?.navigation?.addEventListener('navigate', handleNavigation)
// Text fields keep their keys to themselves: they come here first.
globalThis.window?.addEventListener('keydown', handleKey, true)
globalThis.window?.addEventListener('keyup', handleKeyUp, true)

/** Until the returned function is called, the browser's Back and the Escape key call `close` and the page stays. */
export function onBackPress(close: () => void): () => void {
  const entry = { close }
  open.push(entry)
  return () => {
    open.splice(open.indexOf(entry), 1)
  }
}
