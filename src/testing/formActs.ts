import { act, fireEvent, screen } from '@testing-library/react-native'
import { answered } from './soon'

// A form under a sheet or under another screen can still be looked at.
const anywhere = { includeHiddenElements: true }

/** The first with this label: a slider may share it. */
export const field = (label: string) => screen.getAllByLabelText(label, anywhere)[0]!
/** The last of this name: the back button is labelled with the page's title. */
export const button = (name: string | RegExp) => screen.getAllByRole('button', { name, ...anywhere }).at(-1)!
export const shows = (text: string | RegExp) => screen.queryAllByText(text, anywhere).length > 0
export const type = (label: string, text: string) => fireEvent.changeText(field(label), text)
export const press = (name: string | RegExp) => fireEvent.press(button(name))
/** Waits until every request has its response and the screen has rendered it. */
export async function settled() {
  await act(answered)
  await act(answered)
}

/** Opens a picker with its button and presses a row of it. */
export function pick(opener: string | RegExp, row: string | RegExp) {
  press(opener)
  fireEvent.press(screen.getAllByText(row, anywhere).at(-1)!)
}
