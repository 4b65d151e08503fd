import type * as Phone from './coverBelow'

/** The open layers, the uppermost last. */
const layers: HTMLElement[] = []
/** What had the focus before the element that has it now. */
let previous: EventTarget | null = null

const stopsIn = (layer: HTMLElement) =>
  [
    ...layer.querySelectorAll<HTMLElement>('a[href], button, input, select, textarea, iframe, [tabindex]'),
  ].filter(
    (element) => element.tabIndex >= 0 && !element.matches(':disabled') && element.getClientRects().length,
  )

const focus = (element?: EventTarget | null) =>
  // A sheet starts below the edge; scrolling to it would move the page.
  element instanceof HTMLElement && element.focus({ preventScroll: true })

function handleFocus({ relatedTarget }: FocusEvent) {
  previous = relatedTarget
  const layer = layers.at(-1)
  if (layer && !layer.contains(document.activeElement)) focus(stopsIn(layer)[0] ?? layer)
}

/** After the last control comes the first again, and the other way round. */
function handleTab(event: KeyboardEvent) {
  const layer = layers.at(-1)
  if (event.key !== 'Tab' || !layer) return
  const stops = stopsIn(layer)
  const ends = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]]
  const focused = document.activeElement
  if (focused !== ends[0] && focused !== layer) return
  event.preventDefault()
  focus(ends[1])
}

globalThis.document?.addEventListener('focusin', handleFocus)
// Text fields keep their keys to themselves: they come here first.
globalThis.document?.addEventListener('keydown', handleTab, true)

/** Takes the focus into a layer and keeps it there. Returns how to end that, which gives the focus back. */
export const coverBelow: typeof Phone.coverBelow = (view) => {
  const layer = view as unknown as HTMLElement
  const focused = document.activeElement
  const isInside = layer.contains(focused)
  // A field that takes the focus as it appears has it by now.
  const opener = isInside ? previous : focused
  layers.push(layer)
  layer.ariaModal = 'true'
  layer.ariaLabel = layer.querySelector('h1, h2, [role=heading]')?.textContent || null
  if (!isInside) {
    layer.tabIndex = -1
    layer.style.outline = 'none'
    focus(layer)
  }
  return () => {
    layers.splice(layers.indexOf(layer), 1)
    layer.ariaModal = null
    const left = document.activeElement
    if (!left || left === document.body || layer.contains(left)) focus(opener)
  }
}
