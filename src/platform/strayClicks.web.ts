const controlAt = (target: EventTarget | null) =>
  target instanceof Element ? target.closest('a[href], button, input, textarea, [tabindex]') : null

/**
 * A browser clicks on what lies under the finger when it lifts, also if that has come up since it came down, such as the
 * Confirm of an order that nobody has read. Such a click belongs to nothing.
 */
export function dropStrayClicks() {
  let touched: Element | null = null
  window.addEventListener(
    'pointerdown',
    ({ target }) => {
      touched = controlAt(target)
    },
    true,
  )
  window.addEventListener(
    'click',
    (event) => {
      // A click without a pointer, such as by keyboard, has no detail. A screen reader's has one in Firefox.
      if (!event.detail || event.pointerType === '' || controlAt(event.target) === touched) return
      event.stopPropagation()
      event.preventDefault()
    },
    true,
  )
}
