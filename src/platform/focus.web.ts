import type * as Phone from './focus'

/** Whether no control has the focus, or one that is gone from sight. */
function isLost() {
  const focused = document.activeElement
  return !focused || focused === document.body || !!focused.closest('[inert]')
}

export const focus = (element?: EventTarget | null) =>
  // A sheet starts below the edge; scrolling to it would move the page.
  element instanceof HTMLElement && element.focus({ preventScroll: true })

/** For a container, which isn't a stop of the Tab key. */
export function focusAll(element: HTMLElement) {
  element.tabIndex = -1
  element.style.outline = 'none'
  focus(element)
}

export const takeFocus: typeof Phone.takeFocus = (view) => {
  if (isLost()) focusAll(view as unknown as HTMLElement)
}

export const keepFocus: typeof Phone.keepFocus = (view) => {
  const focused = document.activeElement
  if (!(view as unknown as HTMLElement).contains(focused)) return undefined
  return () => {
    if (isLost()) focus(focused)
  }
}

const spaceRoles = ['checkbox', 'switch', 'radio', 'tab']
  .map((role) => `[role=${role}]:not(button, input)`)
  .join()

/** The space key ticks a box and picks a tab or an option. The library takes it for buttons only. */
function handleSpace(event: KeyboardEvent) {
  const { key, target, repeat } = event
  if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(spaceRoles)) return
  event.preventDefault()
  if (!repeat) target.click()
}
globalThis.document?.addEventListener('keydown', handleSpace)
