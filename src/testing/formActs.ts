import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { networkStatus } from '@/core/net/networkStatus'
import { answered } from './soon'

// A form under a sheet or under another screen can still be looked at.
const anywhere = { includeHiddenElements: true }
/** A window that fades out is still drawn, but nobody can use it. */
function isOpen(part: ReactTestInstance) {
  let one: ReactTestInstance | null = part
  while (one && !(one.props.role === 'dialog' && one.props.inert)) one = one.parent
  return !one
}

/** The first with this label: a slider may share it. */
export const field = (label: string) => screen.getAllByLabelText(label, anywhere)[0]!
/** The last of this name: the back button is labelled with the page's title. */
export const button = (name: string | RegExp) =>
  screen
    .getAllByRole('button', { name, ...anywhere })
    .filter(isOpen)
    .at(-1)!
export const shows = (text: string | RegExp) => screen.queryAllByText(text, anywhere).some(isOpen)
/** Types like a finger: a field that is read-only takes nothing. */
export function type(label: string, text: string) {
  const input = field(label)
  if (!input.props.readOnly) fireEvent.changeText(input, text)
}
export const press = (name: string | RegExp) => fireEvent.press(button(name))
/** Waits until every request has its response and the screen has rendered it. */
export async function settled() {
  await act(answered)
  await act(answered)
}

/** The network is lost and comes back, and what had failed is asked for again. */
export async function reconnect() {
  act(() => networkStatus.setIsConnect(false))
  act(() => networkStatus.setIsConnect(true))
  await settled()
}

/** Opens a picker with its button and presses a row of it. */
export function pick(opener: string | RegExp, row: string | RegExp) {
  press(opener)
  fireEvent.press(screen.getAllByText(row, anywhere).filter(isOpen).at(-1)!)
}
