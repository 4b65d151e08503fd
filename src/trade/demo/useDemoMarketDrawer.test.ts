/*
 * Checks that the demo drawer sets the three socket flags while it is open and puts the earlier
 * values back once it closes.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { renderHook } from '@testing-library/react-native'
import { launch } from '@/core/app/Launcher'
import { Storage } from '@/core/Storage'
import { TAB_INDEX } from '@/market/TAB_INDEX'
import { useDemoMarketDrawer } from './useDemoMarketDrawer'

jest.mock('@react-navigation/drawer', () => ({ useDrawerStatus: jest.fn() }))

const flags = () => [Storage.getMarketTab(), Storage.getIsInMultiPage(), Storage.getIsDrawerOpen()]

it.each([true, false])(
  'lets margin quotes through while open, then restores the flags (lists: %s)',
  (hadLists) => {
    launch()
    // Starting on a tab other than margin, with both values of hadLists, tells a true restore from
    // a reset to fixed values.
    Storage.setMarketTab(TAB_INDEX.PERPETUAL)
    Storage.setIsInMultiPage(hadLists)
    jest.mocked(useDrawerStatus).mockReturnValue('open')
    const { rerender } = renderHook(useDemoMarketDrawer)
    expect(flags()).toEqual([TAB_INDEX.MARGIN, true, true])
    jest.mocked(useDrawerStatus).mockReturnValue('closed')
    // The mocked status is read only during a render, so the change needs one.
    rerender({})
    expect(flags()).toEqual([TAB_INDEX.PERPETUAL, hadLists, false])
  },
)
