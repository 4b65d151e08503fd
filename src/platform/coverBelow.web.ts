import type * as Phone from './coverBelow'
import { focus, focusAll } from './focus.web'

/** The open layers, the uppermost last. */
const layers: HTMLElement[] = []
/** What had the focus before the element that has it now. */
let previous: EventTarget | null = null
/** What got the focus last, and what it lies in. A browser drops the focus of what rests or is removed. */
let last: Element[] = []

const stopsIn = (layer: HTMLElement) =>
  [
    ...layer.querySelectorAll<HTMLElement>('a[href], button, input, select, textarea, iframe, [tabindex]'),
  ].filter(
    (element) => element.tabIndex >= 0 && !element.matches(':disabled') && element.getClientRects().length,
  )

/** A window that has just appeared: its first field takes the focus before the window is in the list of layers. */
const opening = '[role=dialog]:not([aria-modal], [inert], [inert] *)'

function handleFocus({ relatedTarget }: FocusEvent) {
  previous = relatedTarget
  last = []
  const focused = document.activeElement
  for (let element = focused; element; element = element.parentElement) last.push(element)
  const layer = layers.at(-1)
  if (layer && !layer.contains(focused) && !focused?.closest(opening)) focus(stopsIn(layer)[0] ?? layer)
}

/** Its heading, or else the text or the field that it starts with. A plain menu is named after its button. */
function nameOf(layer: HTMLElement, opener: EventTarget | null) {
  const isMenu = !layer.querySelector('input, [dir]:not(button *)')
  // A window that opens by itself has none: then the whole page has the focus.
  const button = opener instanceof HTMLElement && opener.tabIndex >= 0 ? opener : null
  const source =
    layer.querySelector('h1, h2, [role=heading]') ??
    (isMenu ? button : layer.querySelector('input[aria-label], [dir]'))
  return source?.ariaLabel || source?.textContent || null
}

/** In a layer, after the last control comes the first again, and the other way round. */
function handleTab(event: KeyboardEvent) {
  if (event.key !== 'Tab') return
  // A row that has gone with its button: the key goes on from the list, not from the top of the page.
  if (document.activeElement === document.body && last[0]?.isConnected === false)
    focusAll(last.find((element) => element.isConnected) as HTMLElement)
  const layer = layers.at(-1)
  if (!layer) return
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
  const focused = last[0]?.matches(':disabled') ? last[0] : document.activeElement
  const isInside = layer.contains(focused)
  // A field that takes the focus as it appears has it by now.
  const opener = isInside ? previous : focused
  // The window of a sheet that has opened in it is no second dialog.
  if (layers.some((open) => layer.contains(open))) layer.role = 'none'
  else {
    layer.ariaModal = 'true'
    layer.ariaLabel = nameOf(layer, opener)
  }
  layers.push(layer)
  if (!isInside) focusAll(layer)
  return () => {
    layers.splice(layers.indexOf(layer), 1)
    layer.ariaModal = null
    const left = document.activeElement
    if (!left || left === document.body || layer.contains(left)) focus(opener)
  }
}
