/*
 * Drives the date picker through its real wheels and buttons, with the clock fixed so that the
 * presets give known days. The helpers press texts, pick rows or scroll a wheel, and the tests
 * then read the two ends shown and the state of the Confirm button. A turn counts only after
 * `rest` has moved the fake clock on, while a pressed row counts at once.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { CustomizeSelectDateModal } from './CustomizeSelectDateModal'
import { rowHeight } from './useWheel'

const confirm = jest.fn()
const picker = (visible = true) => (
  <CustomizeSelectDateModal
    visible={visible}
    confirm={confirm}
    minDate="2023-06-15"
    needShowDatesTypes={['LastSevenDays', 'LastThirtyDays', 'LastNinetyDays', 'LastOneYear']}
  />
)

// Months count from 0, so today is 10 March 2025, at local noon.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 10, 12) }))
afterEach(() => jest.useRealTimers())

const press = (text: string) => fireEvent.press(screen.getByText(text))
const pick = (wheel: string, text: string) =>
  fireEvent.press(within(screen.getByLabelText(wheel)).getByText(text))
const turn = (wheel: string, row: number) =>
  fireEvent.scroll(screen.getByLabelText(wheel), { nativeEvent: { contentOffset: { y: row * rowHeight } } })
/**
 * Longer than the 150 ms without movement after which a wheel counts as stopped.
 */
const rest = () => act(() => jest.advanceTimersByTime(200))
const ends = () => screen.getAllByText(/^\d{4}\/\d\d\/\d\d$/).map(({ props }) => props.children)
const confirmButton = () => screen.getByRole('button', { name: 'Confirm' })

it.each([
  ['Last 7 Days', '2025-03-03'],
  ['Last 30 Days', '2025-02-08'],
  ['Last 90 Days', '2024-12-10'],
  ['Last 1 Year', '2024-03-10'],
])('confirms "%s" as the days from %s', (preset, startDate) => {
  renderScreen(picker())
  press(preset)
  press('Confirm')
  expect(confirm).toHaveBeenLastCalledWith({ startDate, endDate: '2025-03-10' })
})

it('takes no press while the wheel turns, and gives its day to the end in focus', () => {
  renderScreen(picker())
  turn('Day', 9) // Where it stands already.
  expect(screen.getByRole('radio', { name: 'Last 90 Days' })).toBeChecked()

  // Between two rows: 3.2 rounds to row 3, which is day 4 because the days start at 1.
  turn('Day', 3.2)
  expect(confirmButton()).toBeDisabled()
  expect(screen.getByRole('radio', { name: 'Last 90 Days' })).not.toBeChecked()
  rest()
  expect(ends()).toEqual(['2024/12/10', '2025/03/04'])
  expect(confirmButton()).toBeEnabled()
})

it('stays within its bounds and the length of the month', () => {
  renderScreen(picker())
  // Row 8 is September, past today, so the last day returns to 10 March.
  turn('Month', 8)
  rest()
  press('2024/12/10')
  pick('Day', '31')
  pick('Month', 'February')
  expect(ends()).toEqual(['2024/02/29', '2025/03/10'])
  // February 2023 lies before `minDate`, so that bound is taken.
  pick('Year', '2023')
  expect(ends()[0]).toBe('2023/06/15')
})

it('allows a single day but no first day after the last, and resets to the last 90', () => {
  renderScreen(picker())
  press('Last 7 Days')
  pick('Day', '3')
  expect(confirmButton()).toBeEnabled()
  pick('Day', '2')
  expect(confirmButton()).toBeDisabled()
  press('Reset')
  expect(ends()).toEqual(['2024/12/10', '2025/03/10'])
})

it('keeps its edits while hidden, also when it was closed with the wheel turning', () => {
  const page = renderScreen(picker())
  press('Last 7 Days')
  // The wheel is hidden before it rests, so row 5 is not picked and the last day remains the 10th.
  turn('Day', 5)
  page.rerender(picker(false))
  page.rerender(picker())
  expect(ends()).toEqual(['2025/03/03', '2025/03/10'])
  expect(confirmButton()).toBeEnabled()
})
