import type * as Phone from './restKeys'

/** Whether the key would press a button that may send something: only those say whether they are busy. */
const isPress = ({ key, target }: KeyboardEvent) =>
  (key === 'Enter' || key === ' ') && (target as Element).matches('[aria-busy]')

function stop(event: KeyboardEvent) {
  event.preventDefault()
  event.stopPropagation()
}

// A key that stays down presses again and again, also what has taken the focus since.
globalThis.document?.addEventListener(
  'keydown',
  (event) => event.repeat && isPress(event) && stop(event),
  true,
)

export const restKeys: typeof Phone.restKeys = (cover) => {
  const area = (cover as unknown as HTMLElement).parentElement
  const handleKey = (event: KeyboardEvent) => isPress(event) && stop(event)
  area?.addEventListener('keydown', handleKey, true)
  return () => area?.removeEventListener('keydown', handleKey, true)
}
