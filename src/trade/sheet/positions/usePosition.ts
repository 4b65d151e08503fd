/*
 * Works out what the positions sheet shows and how high it is, and keeps three things in step with
 * it: the chosen product, the keyboard state in the sheet's store and the list code in `Storage`.
 * The values are read from the stores during render, so the component that calls it has to be a
 * MobX observer to follow them.
 */
import { useEffect, useLayoutEffect } from 'react'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { Storage } from '@/core/Storage'
import { type TradeMode, useTradeMode } from '../../shared/TradeMode'
import { Position } from '../panels/PositionPanel'
import { SheetPositionPerpetual } from '../stores/SheetPositionPerpetual'
import { SheetPositionSpot } from '../stores/SheetPositionSpot'
import { offeredInPlaceOf } from './offeredProducts'
import { type PositionsPage, positionsHeight } from './positionsHeight'
import { shownList } from './shownList'

/** Only the flags of the kind on screen count: another kind may have been left on its detail page. */
function pageOf(type: number, { SheetPositionContract }: TradeMode): PositionsPage {
  // Tested before the detail flags, so the close page wins when `showDetails` is set as well.
  if (type === Position.TYPE_PERPETUAL && SheetPositionPerpetual.showClose) return 'close'
  const flags: Record<number, { showDetails: boolean }> = {
    [Position.TYPE_MARGIN]: SheetPositionContract,
    [Position.TYPE_SPOT]: SheetPositionSpot,
    [Position.TYPE_PERPETUAL]: SheetPositionPerpetual,
  }
  // Binary has no entry in `flags`, so it falls through to its lists.
  return flags[type]?.showDetails ? 'detail' : 'lists'
}

export function usePosition() {
  const mode = useTradeMode()
  const { Panel, PositionPanel, SheetPosition, isDemo } = mode
  const maxHeight = useSafeAreaFrame().height
  const keyboard = useKeyboardHeight()
  const type = PositionPanel.panelType
  const isShown = Panel.visible

  // Runs before the first paint, so a kind that is no longer enabled is replaced before the user
  // sees it.
  useLayoutEffect(() => {
    PositionPanel.setProduct(offeredInPlaceOf(PositionPanel.panelType))
  }, [PositionPanel])

  useEffect(() => {
    if (!isShown) return
    SheetPosition.setKeyboardHeight(keyboard)
    SheetPosition.setIsKeyBoardShow(keyboard > 0)
    // Also runs before each new keyboard height and when the panel hides, so a hidden sheet
    // doesn't stay cut for the keyboard.
    return () => SheetPosition.setIsKeyBoardShow(false)
  }, [SheetPosition, isShown, keyboard])

  // The sockets keep this list's prices coming, whatever page is behind the sheet.
  const list = isShown ? shownList(type, SheetPosition) : undefined
  useEffect(() => {
    Storage.setPositionTab(list)
    return () => Storage.setPositionTab()
  }, [list])

  // The other kinds have no demo mode.
  const hasBody = !isDemo || type === Position.TYPE_MARGIN
  // Without a body the detail flags are passed over, which keeps the tab header on screen.
  const page = hasBody ? pageOf(type, mode) : 'lists'
  return {
    type,
    hasBody,
    hasHeader: page === 'lists',
    height: Math.min(positionsHeight(page, SheetPosition, isDemo), maxHeight),
  }
}
