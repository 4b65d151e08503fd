import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import type { OpenApp } from './openApp'
import { passes } from './soon'

type Scope = Pick<typeof screen, 'getByRole' | 'getAllByRole'>

/** Presses the last button of that name: the topmost view is rendered last. */
export const press = (name: string, scope: Scope = screen) =>
  act(async () => void fireEvent.press(scope.getAllByRole('button', { name }).at(-1)!))

const fieldOf = (label: string, scope: Pick<typeof screen, 'getAllByLabelText'>) =>
  scope.getAllByLabelText(label).find((node) => String(node.type) === 'TextInput')!

/** Types like a finger: a field that is read-only takes nothing. */
export function type(label: string, text: string, scope: Pick<typeof screen, 'getAllByLabelText'> = screen) {
  if (fieldOf(label, scope).props.readOnly) return
  fireEvent(fieldOf(label, scope), 'focus')
  fireEvent.changeText(fieldOf(label, scope), text)
}

export const typed = (label: string): string => fieldOf(label, screen).props.value

/** The texts beside or under a label, joined by spaces. */
export function shown(label: string) {
  const group = screen
    .getAllByLabelText(label)
    .filter((node) => node.props.role === 'group')
    .at(-1)!
  const [, ...values] = within(group).getAllByText(/./)
  return values.map((node) => node.props.children).join(' ')
}

/** Sets a margin product's price until the app receives it: after a page change it drops some frames. */
export async function quote({ exchange }: OpenApp, code: string, price: number, heard: () => unknown) {
  const instrument = exchange.market.instrument(code)!
  await act(() =>
    passes(() => {
      exchange.market.setPrice(instrument.product.asset, price)
      exchange.quotes.publish([instrument], Date.now())
      expect(Number(heard())).toBe(price)
    }),
  )
}

/** A sheet that slides out is hidden already, and would not open again. */
export const sheetLeaves = () =>
  waitFor(() => expect(screen.queryAllByTestId('edit-sheet', { includeHiddenElements: true }).length).toBe(0))
