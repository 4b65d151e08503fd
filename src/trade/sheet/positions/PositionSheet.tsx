import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect } from 'react'
import { useSafeAreaFrame } from 'react-native-safe-area-context'
import { OpenerCover } from '@/components/press/OpenerCover'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { Storage } from '@/core/Storage'
import { POSITION_TAB } from '@/core/trading/POSITION_TAB'
import { SlidingSheet } from '../../shared/sheet/SlidingSheet'
import { type TradeMode, useTradeMode } from '../../shared/TradeMode'
import { positionBodies } from '../lazySheets'
import { Position } from '../panels/PositionPanel'
import type { PositionSheetState } from '../stores/SheetPosition'
import { SheetPositionPerpetual } from '../stores/SheetPositionPerpetual'
import { SheetPositionSpot } from '../stores/SheetPositionSpot'
import { offeredInPlaceOf } from './offeredProducts'
import { PositionTabHeader } from './PositionTabHeader'
import { type PositionsPage, positionsHeight } from './positionsHeight'

const { MARGIN, BINARY, SPOT, PERP } = POSITION_TAB

/** Where the "Position" button is, under the sheet and in the order forms. */
const positionButton = { left: 0, width: '20%', height: 56 } as const

/** The list on screen, as the code that the socket filters use. */
function shownList(type: number, sheet: PositionSheetState): string | undefined {
  switch (type) {
    case Position.TYPE_MARGIN:
      return [MARGIN.POSITION, MARGIN.ORDER, MARGIN.HISTORY][sheet.marginTabIndex]
    case Position.TYPE_SPOT:
      return [SPOT.FUND, SPOT.ORDER, SPOT.HISTORY][sheet.spotTabIndex]
    case Position.TYPE_PERPETUAL:
      return [PERP.POSITION, PERP.ORDER, PERP.POSITION_HISTORY, PERP.TRADE_HISTORY][sheet.perpetualTabIndex]
    default:
      return BINARY.ORDER
  }
}

/** Only the flags of the kind on screen count: another kind may have been left on its detail page. */
function pageOf(type: number, { SheetPositionContract }: TradeMode): PositionsPage {
  if (type === Position.TYPE_PERPETUAL && SheetPositionPerpetual.showClose) return 'close'
  const flags: Record<number, { showDetails: boolean }> = {
    [Position.TYPE_MARGIN]: SheetPositionContract,
    [Position.TYPE_SPOT]: SheetPositionSpot,
    [Position.TYPE_PERPETUAL]: SheetPositionPerpetual,
  }
  return flags[type]?.showDetails ? 'detail' : 'lists'
}

function usePosition() {
  const mode = useTradeMode()
  const { Panel, PositionPanel, SheetPosition, isDemo } = mode
  const maxHeight = useSafeAreaFrame().height
  const keyboard = useKeyboardHeight()
  const type = PositionPanel.panelType
  const isShown = Panel.visible

  useLayoutEffect(() => {
    PositionPanel.setProduct(offeredInPlaceOf(PositionPanel.panelType))
  }, [PositionPanel])

  useEffect(() => {
    if (!isShown) return
    SheetPosition.setKeyboardHeight(keyboard)
    SheetPosition.setIsKeyBoardShow(keyboard > 0)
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
  const page = hasBody ? pageOf(type, mode) : 'lists'
  return {
    type,
    hasBody,
    hasHeader: page === 'lists',
    height: Math.min(positionsHeight(page, SheetPosition, isDemo), maxHeight),
  }
}

/** The user's positions, orders and histories, one kind of product at a time. It stays mounted while the panel hides. */
export const PositionSheet = observer(() => {
  const { type, hasBody, hasHeader, height } = usePosition()
  const Body = hasBody ? positionBodies[type] : undefined
  return (
    <SlidingSheet height={height}>
      {hasHeader && <PositionTabHeader />}
      {Body && <Body />}
      <OpenerCover {...positionButton} />
    </SlidingSheet>
  )
})
