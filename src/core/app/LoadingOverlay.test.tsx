import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { closedLayers } from '@/components/press/closedLayers'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { tradeStores } from '../trading/tradeStores'
import { LoadingOverlay } from './LoadingOverlay'

const isShown = () => screen.queryByRole('progressbar') !== null

it('covers a waiting page, but not pages that show their lists while loading', () => {
  const [SheetPosition, DemoSheetPosition] = [false, false].map((loadingVisible) =>
    observable({ loadingVisible, isKeyBoardShow: false }),
  )
  tradeStores.register({ SheetPosition, DemoSheetPosition })
  act(() => PageView.setPage('homeTab'))
  render(<LoadingOverlay />)
  act(() => Store.setLoading(true))
  expect(isShown()).toBe(false)
  act(() => PageView.setPage('spotPage'))
  expect(isShown()).toBe(true)
  act(() => Store.setLoading(false))
  expect(isShown()).toBe(false)

  act(() =>
    runInAction(() => {
      DemoSheetPosition!.loadingVisible = true
    }),
  )
  expect(isShown()).toBe(false)
  act(() => Store.setIsDemo(true))
  expect(isShown()).toBe(true)
  act(() => Store.setIsDemo(false))
})

it('lets buttons rest after it for a finger that still taps', () => {
  act(() => PageView.setPage('buyPage'))
  render(<LoadingOverlay />)
  const before = closedLayers.count
  for (const taps of [0, 1]) {
    act(() => Store.setLoading(true))
    if (taps) fireEvent(screen.getByRole('progressbar'), 'startShouldSetResponder')
    act(() => Store.setLoading(false))
    expect(closedLayers.count).toBe(before + taps)
  }
})
