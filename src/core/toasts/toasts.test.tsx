/*
 * Renders the real toast host and checks which texts reach it, mostly through the arguments of
 * Toast.show. The message functions keep the last message, the latest act and the open questions
 * in module variables, which outlive a single test. Time is faked throughout, because whether a
 * message counts as read depends on the milliseconds since it came up.
 */
import { act, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import Toast from 'react-native-toast-message'
import { initI18n } from '../language/initI18n'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { networkDisconnectAlert } from './networkDisconnectAlert'
import { type Act, acts, beginAct, tellAct } from './tellAct'
import { getToastConfig } from './toastConfig'
import { makeRoomForQuestion, toastMsgShow } from './toastMsgShow'

const minute = 60000

beforeAll(() => initI18n('en-US'))
beforeEach(() => {
  jest.useFakeTimers({ now: 1_800_000_000_000 })
  render(<Toast config={getToastConfig()} />)
  // The message of the test before is over; its time was another clock's.
  act(() => toastMsgShow(''))
})
afterEach(() => jest.useRealTimers())

it.each([
  ['a text', 'Order placed', /^Order placed$/],
  ["the server's record", { code: 500, message: 'Balance too low' }, /^Balance too low$/],
  ['an error', new Error('Signing failed'), /^Signing failed$/],
  ['a record without words', { code: 500 }, /^An error has occurred/],
  ['a time-out', undefined, /^Network/i],
  ['a record within a record', { message: { code: 500 } }, /^An error has occurred/],
])('shows %s', (_, message, expected) => {
  act(() => toastMsgShow(message))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText(expected)).toBeVisible()
})

// The first call shows and starts the three minutes. At 2.9 minutes the throttled call is dropped,
// while the one with false shows without restarting the wait. At 3.1 minutes the throttled call
// shows again.
it('complains about the network every three minutes at most, unless it just went', () => {
  const show = jest.spyOn(Toast, 'show')
  const countAfter = (minutes: number, isThrottled?: boolean) => {
    jest.setSystemTime(Date.now() + minutes * minute)
    act(() => networkDisconnectAlert(isThrottled))
    return show.mock.calls.length
  }
  expect([countAfter(0), countAfter(2.9), countAfter(0, false), countAfter(0.2)]).toEqual([1, 1, 2, 3])
})

it('names an act whose answer comes when the user has begun another, and keeps what nobody can have read yet', () => {
  const show = jest.spyOn(Toast, 'show')
  const { transfer, margin: order } = acts
  const tellAfter = (seconds: number, name: Act, message: string) => {
    jest.advanceTimersByTime(seconds * 1000)
    act(() => tellAct(name, message))
    return show.mock.lastCall?.[0].text1
  }
  beginAct(transfer)
  expect(tellAfter(0, transfer, 'Not enough')).toBe('Not enough')
  beginAct(transfer)
  beginAct(order)
  // The transfer's message is exactly 2000 ms old here, which already counts as read, so it is not
  // joined.
  expect(tellAfter(2, order, 'Order placed')).toBe('Order placed')
  // After only 100 ms the order's message is unread. Both lines tell of an act, so each gets its
  // name, and toastMsgShow must not join the same text a second time.
  expect(tellAfter(0.1, transfer, 'Not enough')).toBe('Margin: Order placed\nTransfer: Not enough')
  expect(tellAfter(2, transfer, 'Not enough')).toBe('Transfer: Not enough')
  // The line above already starts with its act's name, so the name is not added twice.
  expect(tellAfter(0.1, order, 'Order placed')).toBe('Transfer: Not enough\nOrder placed')
  act(() => toastMsgShow('No amount'))
  expect(show.mock.lastCall?.[0].text1).toMatch(/Order placed\nNo amount$/)
})

it('leaves an open question uncovered, also by the message that was there before it', () => {
  const show = jest.spyOn(Toast, 'show')
  const shown = () => [show.mock.lastCall?.[0].text1, show.mock.lastCall?.[0].bottomOffset]
  toastMsgShow('Position closed')
  const [, usual] = shown()
  const handleClose = makeRoomForQuestion()
  const [text, higher] = shown()
  // A message stands 50 below the middle without a question and 110 above it with one, which makes
  // 160.
  expect([text, Number(higher) - Number(usual)]).toEqual(['Position closed', 160])
  handleClose()
  toastMsgShow('Next')
  expect(shown()).toEqual(['Next', usual])
  const { length } = show.mock.calls
  // 5000 ms exceeds the 3500 ms a toast stays, so opening a question brings nothing back. An empty
  // last message isn't shown again either, which leaves one new call.
  jest.advanceTimersByTime(5000)
  makeRoomForQuestion()()
  toastMsgShow('')
  makeRoomForQuestion()()
  expect(show.mock.calls.length).toBe(length + 1)
})

it('has each message read out once, also one with the text of the last', () => {
  const readOut = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear()
  for (const _ of [1, 2]) {
    act(() => toastMsgShow('Order placed'))
    jest.advanceTimersByTime(1000)
    // Opening a question shows the same message again with its old time. The box keeps its key, so
    // it is not mounted anew and not read out again.
    act(() => makeRoomForQuestion()())
  }
  expect(readOut.mock.calls.map(([text]) => text)).toEqual(['Order placed', 'Order placed'])
})

// The first number is how long the message was up before the app left, the second how long the app
// had been away when it came. Reading takes 2000 ms, so 1500 leaves it unread and 2500 does not.
it.each([
  ['comes while the app is away', 0, 5000, acts.withdraw, true],
  ['came just before', 1500, 0, acts.withdraw, true],
  ['could be read before', 2500, 0, acts.withdraw, false],
  ['moves no money', 0, 5000, undefined, false],
])('a message that %s is shown again on return: %s', (_, before, after, name, isShown) => {
  const show = jest.spyOn(Toast, 'show')
  const leave = () => Store.setAppState('background')
  if (after) leave()
  jest.advanceTimersByTime(after)
  tellAct(name, 'It may have gone through')
  jest.advanceTimersByTime(before)
  if (!after) leave()
  // This minute doesn't count as reading time, which stops when the app leaves.
  jest.advanceTimersByTime(60_000)
  show.mockClear()
  act(() => Store.setAppState('active'))
  expect(show.mock.calls.map(([{ text1 }]) => text1)).toEqual(
    isShown ? [expect.stringContaining('It may have gone through')] : [],
  )
})

it('keeps the answer about money for the return, however often the line drops after it', () => {
  const show = jest.spyOn(Toast, 'show')
  act(() => Store.setAppState('background'))
  tellAct(acts.withdraw, 'It may have gone through')
  for (const _ of [1, 2]) {
    jest.advanceTimersByTime(20_000)
    // The first of these is joined below the answer and keeps its act. The second finds its line
    // already there and changes nothing.
    toastMsgShow('Network anomaly')
  }
  show.mockClear()
  act(() => Store.setAppState('active'))
  const [told] = show.mock.calls.map(([{ text1 }]) => text1?.split('\n'))
  expect(told).toEqual([expect.stringMatching(/It may have gone through$/), 'Network anomaly'])
})

it.each([
  ['another page', 'spotPage', /Transfer: Insufficient balance$/],
  ['the same page, whose name has changed', 'systemBar', /^Insufficient balance$/],
])('names an act whose answer comes on another page: %s', (_, page, text) => {
  const show = jest.spyOn(Toast, 'show')
  act(() => PageView.setPage('homeTab'))
  beginAct(acts.transfer)
  // The act is the latest one in both rows, so only a change of the page in front can add its
  // name.
  act(() => PageView.setPage(page))
  act(() => tellAct(acts.transfer, 'Insufficient balance'))
  expect(show.mock.lastCall?.[0].text1).toMatch(text)
  act(() => PageView.setPage('homeTab'))
})
