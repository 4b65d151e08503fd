/*
 * Checks the sort and date hooks of the lists without a screen.
 */
import { act, renderHook } from '@testing-library/react-native'
import { initI18n } from '@/core/language/initI18n'
import { sortedBy } from './sortedBy'
import { useAscDescSort } from './useAscDescSort'
import { useDateFilter } from './useDateFilter'

afterEach(() => jest.useRealTimers())

it('sorts up, down and back into the order given, with one direction for all columns', () => {
  // The sums are texts, and as texts '10' would come before '2'; the expected orders need a
  // comparison by number.
  const rows = [{ sum: '9' }, { sum: '10' }, { sum: '2' }]
  const { result } = renderHook(() => useAscDescSort([{ sortId: 1 }, { sortId: 2 }]))
  const pressTitle = (sortId: number) => {
    act(() => result.current.sortItemPress(sortId, result.current.ascDesc))
    return sortedBy(rows, 'sum', result.current.ascDesc)
      .map(({ sum }) => sum)
      .join()
  }
  // Column 7 is not in the list, so its press changes nothing. Column 2 goes on from ascending to
  // descending at its first press, and its second gives back the order of `rows`.
  expect([pressTitle(1), pressTitle(7), pressTitle(2), pressTitle(2)]).toEqual([
    '2,9,10',
    '2,9,10',
    '10,9,2',
    '9,10,2',
  ])
})

it('always ends on the current day, until a range is confirmed', async () => {
  await initI18n('en-US')
  // One hour before midnight, so the next look falls on a new day while the hook stays mounted.
  jest.useFakeTimers({ now: new Date(2025, 2, 10, 23) })
  const { result, rerender } = renderHook(() => useDateFilter(() => {}))
  const lookOn = (day: number) => {
    jest.setSystemTime(new Date(2025, 2, day, 8))
    rerender(undefined)
    return result.current.range
  }
  const range = lookOn(11)
  // 2024-12-11 is 90 days before 2025-03-11.
  expect(range).toEqual({ startDate: '2024-12-11', endDate: '2025-03-11' })
  act(() => result.current.pickerProps.confirm(range))
  expect(lookOn(12)).toEqual(range)
})
