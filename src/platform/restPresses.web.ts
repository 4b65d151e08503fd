import type * as Phone from './restPresses'

/** A button that may send something: only those say whether they are busy. */
const sending = '[aria-busy]'

const isKeyPress = ({ key, target }: KeyboardEvent) =>
  (key === 'Enter' || key === ' ') && (target as Element).matches(sending)

function stop(event: Event) {
  event.preventDefault()
  event.stopPropagation()
}

// A key that stays down presses again and again, also what has taken the focus since.
globalThis.document?.addEventListener(
  'keydown',
  (event) => event.repeat && isKeyPress(event) && stop(event),
  true,
)

export const restPresses: typeof Phone.restPresses = (cover, onPress) => {
  const area = (cover as unknown as HTMLElement).parentElement
  const handlePress = (event: KeyboardEvent | MouseEvent) => {
    const isPress = 'key' in event ? isKeyPress(event) : (event.target as Element).closest(sending)
    if (!isPress) return
    stop(event)
    onPress()
  }
  area?.addEventListener('keydown', handlePress, true)
  area?.addEventListener('click', handlePress, true)
  return () => {
    area?.removeEventListener('keydown', handlePress, true)
    area?.removeEventListener('click', handlePress, true)
  }
}
