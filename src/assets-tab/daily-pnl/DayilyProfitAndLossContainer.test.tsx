/*
 * Tests the profit block through its controls: range tabs, the date dialog, retry and calendar.
 * Days are counted back from the server's day, so the expectations hold on whatever date the tests
 * run. The store belongs to the shared app and carries its range from one test to the next.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { DateRangeDialog } from '@/components/dates/DateRangeDialog'
import { dateAdd } from '@/core/time/dateHelpers'
import { serverDay } from '@/core/time/serverTime'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { DayilyProfitAndLossContainer } from './DayilyProfitAndLossContainer'

jest.mock('@/components/charts/Echart', () => ({ Echart: () => null }))

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ page: 'assetsTab' })
})
afterAll(() => app.end())

const store = () => app.session.dailyProfit!
/**
 * With no format the result is in the form the store uses; `field` gives the form shown in the
 * dialog.
 */
const daysAgo = (days: number, format?: string) => dateAdd(serverDay(), -days, 'days', format)!
const field = (days: number) => daysAgo(days, 'YYYY/MM/DD')
const press = async (name: string) => {
  // Tries the accessibility label first, because the icon buttons have no text, and falls back to
  // the visible text.
  fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name))
  await act(answered)
}
/**
 * Calls the dialog's handler directly instead of moving the wheel, so the test depends on the
 * `editor` prop.
 */
const turnWheel = (day: string) =>
  act(() => screen.UNSAFE_getByType(DateRangeDialog).props.editor.onDatePickerDateChange(day))

it('shows no zeros while nothing has loaded, and loads again', async () => {
  renderScreen(<DayilyProfitAndLossContainer />)
  // The last argument limits the refusal to one request, so "Try again" succeeds without lifting
  // it.
  app.exchange.faults.refuse('daily/profit', {}, 1)
  await press('1M')
  const volume = within(screen.getByLabelText('Trading Volume'))
  expect(volume.getByText('--')).toBeVisible()
  await press('Try again')
  expect(volume.getByText(/\d/)).toBeVisible()
})

it('keeps the range and says why when another cannot be loaded', async () => {
  const page = renderScreen(<DayilyProfitAndLossContainer />)
  await press('3M')
  app.exchange.faults.refuse('daily/profit', { text: '{"code":500,"message":"Busy"}' }, 1)
  await press('1Y')
  expect(page.toasts()).toEqual(['Busy'])
  // The tab follows the loaded range, so the failed 1Y leaves 3M selected.
  expect(screen.getByRole('tab', { name: '3M' })).toBeSelected()
})

it('loads the days of the dialog, and shows only those in the calendar', async () => {
  renderScreen(<DayilyProfitAndLossContainer />)
  await press('Customize')
  expect(screen.getByText(field(30))).toBeOnTheScreen()
  // The wheel first sets the end, to 10 days ago. Pressing the 30-day field switches to the start:
  // 5 days ago would lie after the end, which disables Confirm, and 12 makes the range valid.
  turnWheel(daysAgo(10))
  await press(field(30))
  turnWheel(daysAgo(5))
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  turnWheel(daysAgo(12))

  // Reset undoes a preset, and keeps what the wheel did before it.
  await press('Last 90 Days')
  expect(screen.getByText(field(90))).toBeOnTheScreen()
  await press('Reset')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByText('Select date')).toBeNull())
  // Both ends are included and the order is ascending, so 12 to 10 days ago gives three dates.
  expect(store().ascDates).toEqual([daysAgo(12), daysAgo(11), daysAgo(10)])
  expect(within(screen.getByLabelText('Cumulative PNL')).getByText('--')).toBeVisible()

  await press('Calendar')
  expect(screen.getByLabelText(new RegExp(`^${daysAgo(10)}: `))).toBeVisible()
  expect(screen.queryByLabelText(new RegExp(`^${daysAgo(9)}: `))).toBeNull()
  expect(screen.getByLabelText('Next month')).toBeDisabled()

  // A preset ending today moves the calendar to the current month, with earlier months within
  // reach.
  await press('1Y')
  expect(screen.getByText(daysAgo(0, 'YYYY-MM'))).toBeVisible()
  expect(screen.getByLabelText('Previous month')).toBeEnabled()
})
