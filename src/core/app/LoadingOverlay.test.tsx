/*
 * Drives the overlay through its inputs and looks for its progress bar: the page, the loading
 * flags, demo mode and the trade panel in one test, the time of the last tap in another, real
 * requests held back by a local exchange in the third. Page and loading flag live in shared
 * stores, so each test sets the page it needs before it renders.
 */
import { Exchange } from '@exchange/Exchange'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { closedLayers } from '@/components/press/closedLayers'
import { Loader } from '../loading/Loader'
import { apiPaths } from '../net/apiPaths'
import { Req } from '../net/Req'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { tradeStores } from '../trading/tradeStores'
import { LoadingOverlay } from './LoadingOverlay'

let exchange: Exchange
beforeAll(async () => {
  exchange = await Exchange.start()
})
afterAll(() => exchange.stop())

const isShown = () => screen.queryByRole('progressbar') !== null

it('covers a waiting page, but not pages that show their lists while loading', () => {
  const [SheetPosition, DemoSheetPosition] = [false, false].map((loadingVisible) =>
    observable({ loadingVisible, isKeyBoardShow: false }),
  )
  const Panel = observable({
    visible: false,
    setVisible(isVisible: boolean) {
      this.visible = isVisible
    },
  })
  tradeStores.register({ SheetPosition, DemoSheetPosition, Panel })
  act(() => PageView.setPage('homeTab'))
  render(<LoadingOverlay />)
  act(() => Store.setLoading(true))
  // The home tab stays open to touches while it loads; only the panel over it, shown next, brings
  // the cover back.
  expect(isShown()).toBe(false)
  // A position could be closed there.
  act(() => Panel.setVisible(true))
  expect(isShown()).toBe(true)
  act(() => Panel.setVisible(false))
  act(() => PageView.setPage('spotPage'))
  expect(isShown()).toBe(true)
  act(() => Store.setLoading(false))
  expect(isShown()).toBe(false)

  act(() =>
    runInAction(() => {
      // Only the demo store is loading now, so the cover has to stay away until demo mode is on.
      DemoSheetPosition!.loadingVisible = true
    }),
  )
  expect(isShown()).toBe(false)
  act(() => Store.setIsDemo(true))
  expect(isShown()).toBe(true)
  act(() => Store.setIsDemo(false))
})

it.each([
  ['rests twice after a tap just before the answer', 900, [1, 2]],
  ['takes presses at once when the last tap is a while ago', 1100, [0, 0]],
])('what it uncovers %s', (_, wait, rests) => {
  jest.useFakeTimers()
  act(() => PageView.setPage('productPage'))
  render(<LoadingOverlay />)
  act(() => Store.setLoading(true))
  // The cover notes the time of a tap when it is asked for the responder, so this event alone
  // counts as a tap.
  fireEvent(screen.getByRole('progressbar'), 'startShouldSetResponder')
  jest.advanceTimersByTime(wait)
  // The count is shared and keeps growing, so only the difference is compared. Both figures are
  // measured from here: a tap 900 ms old is within the 1000 ms limit and gives 1 at once and 2
  // after 300 ms, while one 1100 ms old adds nothing.
  const before = closedLayers.count
  const restsAfter = (time: number) => {
    jest.advanceTimersByTime(time)
    return closedLayers.count - before
  }
  act(() => Store.setLoading(false))
  expect([restsAfter(0), restsAfter(300)]).toEqual(rests)
  jest.useRealTimers()
})

it('stays until the last of several answers is in', async () => {
  const req = new Req({ language: 'en-US' })
  req.setDomain(exchange.url)
  const url = apiPaths.common.currency
  const loader = new Loader({ ask: () => req.connect({ url }) })
  act(() => PageView.setPage('buyPage'))
  render(<LoadingOverlay />)
  const answers: (() => Promise<unknown>)[] = []
  for (const ask of [
    () => req.connect({ url, animate: true }),
    () => loader.need({ animate: true }),
    () => req.connect({ url, animate: true }),
  ]) {
    // The hold has to be in place before the request goes out. Waiting for its arrival ensures
    // that all three are open together before the first is released.
    const held = exchange.faults.hold(url)
    const asked = ask()
    await act(() => held.arrived)
    answers.push(() => {
      held.release()
      return asked
    })
  }
  for (const answer of answers) {
    // Another load has ended, or has taken too long.
    act(() => Store.setLoading(false))
    // Even in the last round one answer is still out, so clearing the flag must not uncover the
    // page.
    expect(isShown()).toBe(true)
    await act(answer)
  }
  expect(isShown()).toBe(false)
})
