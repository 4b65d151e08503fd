/*
 * Opens and closes the drawer through a mocked status and checks that the stored market tab
 * returns to the one it covered.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { act, renderHook } from '@testing-library/react-native'
import { launch } from '@/core/app/Launcher'
import { Storage } from '@/core/Storage'
import { TAB_INDEX } from '../TAB_INDEX'
import { useMarketDrawer } from './useMarketDrawer'

jest.mock('@react-navigation/drawer', () => ({ useDrawerStatus: jest.fn() }))

it('gives the sockets back to the list that it covered', () => {
  launch()
  Storage.setMarketTab(TAB_INDEX.PERPETUAL)
  jest.mocked(useDrawerStatus).mockReturnValue('open')
  const { result, rerender } = renderHook(useMarketDrawer)
  act(() => result.current.list.changeTab(TAB_INDEX.SPOT))
  expect(Storage.getMarketTab()).toBe(TAB_INDEX.SPOT)
  // The hook reads the status only when it renders, so the new value needs the `rerender` below to
  // trigger the cleanup.
  jest.mocked(useDrawerStatus).mockReturnValue('closed')
  rerender({})
  expect(Storage.getMarketTab()).toBe(TAB_INDEX.PERPETUAL)
})
