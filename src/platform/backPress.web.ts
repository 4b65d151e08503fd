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

function handleKey({ key, isComposing }: KeyboardEvent) {
  // While a word is being composed, the key ends that.
  if (key === 'Escape' && !isComposing) open.at(-1)?.close()
}

// Older browsers have no such events; there, Back always leaves the page.
globalThis.window?.navigation?.addEventListener('navigate', handleNavigation)
globalThis.window?.addEventListener('keydown', handleKey)

/** Until the returned function is called, the browser's Back and the Escape key call `close` and the page stays. */
export function onBackPress(close: () => void): () => void {
  const entry = { close }
  open.push(entry)
  return () => {
    open.splice(open.indexOf(entry), 1)
  }
}
