import { useEffect } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { useFloatView } from '../../shared/cards/useFloatView'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { useLiveData } from '../useLiveData'
import { leavePages } from './leavePages'
import { dealToClose, dealToEdit } from './preparedDeals'

export function usePerpetual() {
  // One subscription for all lists and pages: a detail page shows unrealised profit too.
  useLiveData('perpetual_position')
  // A stop or a liquidation may have been missed while the app was in the background.
  useWhileShown(() => getPerp().updateOrderPosition())

  useFloatView()
  // The pages work on the contract in use, which the order form will change.
  useEffect(() => () => leavePages(), [])

  const { showClose, showDetails } = SheetPositionPerpetual
  const isOnPositions = SheetPosition.perpetualTabIndex === SheetPosition.PerpetualTabIndex.position
  const isOrphaned = showClose ? !dealToClose() : showDetails && isOnPositions && !dealToEdit()
  useEffect(() => {
    if (isOrphaned) leavePages()
  }, [isOrphaned])

  return { dealToClose: showClose ? dealToClose() : undefined, showDetails }
}
