// Browser bars come and go as well; only a keyboard takes this much.
const smallestKeyboard = 150

/** Browsers send no keyboard events, so measure how much the visual viewport shrinks. */
export function onKeyboardChange(report: (height: number) => void): () => void {
  const view = window.visualViewport
  if (!view) return () => {}
  let last = 0
  const measure = () => {
    // Enlarging the page makes the viewport smaller, too.
    const covered = window.innerHeight - view.height * view.scale
    const height = covered > smallestKeyboard ? covered : 0
    if (height !== last) report(height)
    last = height
  }
  view.addEventListener('resize', measure)
  return () => view.removeEventListener('resize', measure)
}

export const onKeyboardRise = (report: () => void) => onKeyboardChange((height) => height > 0 && report())

/** The browser scrolls to the field before the page has made room for the keyboard. */
export const revealField = () => document.activeElement?.scrollIntoView({ block: 'nearest' })
