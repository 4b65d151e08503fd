/*
 * Renders the tab bar and presses its labels to check who owns the selection: the bar itself when
 * `getInitValue` is given, the parent when it passes `value` and turns off the move on press.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Tab } from './Tab'

/**
 * The `false` child takes index 0, so Spot is 1 and Margin is 2.
 */
const Bar = (props: ComponentProps<typeof Tab>) => (
  <Tab {...props}>
    {false}
    <Tab.Item>Spot</Tab.Item>
    <Tab.Item>Margin</Tab.Item>
  </Tab>
)
const selected = () =>
  ['Spot', 'Margin'].flatMap((name, at) =>
    screen.queryByRole('tab', { name, selected: true }) ? [at + 1] : [],
  )

it('keeps the selection itself, and hidden items keep their number', () => {
  const onChange = jest.fn()
  const { rerender } = render(<Bar getInitValue={() => 1} onChange={onChange} />)
  expect(selected()).toEqual([1])
  fireEvent.press(screen.getByText('Margin'))
  expect([selected(), onChange.mock.calls[0][0]]).toEqual([[2], 2])
  // With `getInitValue` present a later `value` has no effect, so 2 stays selected.
  rerender(<Bar getInitValue={() => 1} value={1} />)
  expect(selected()).toEqual([2])
})

it('leaves the selection to a parent that controls it', () => {
  const onChange = jest.fn()
  const { rerender } = render(<Bar value={1} disabledSetIndexOnPress onChange={onChange} />)
  fireEvent.press(screen.getByText('Margin'))
  expect([selected(), onChange.mock.calls.length]).toEqual([[1], 1])
  // The new `value` still moves the selection while `disabled` blocks presses, so the call count
  // stays at 1.
  rerender(<Bar value={2} disabledSetIndexOnPress disabled onChange={onChange} />)
  expect(selected()).toEqual([2])
  fireEvent.press(screen.getByText('Spot'))
  expect(onChange).toHaveBeenCalledTimes(1)
})
