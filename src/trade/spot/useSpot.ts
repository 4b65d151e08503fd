/*
 * Gathers what the spot part of the trade page shows: its tabs with their counts, the selected
 * tab, and the dialog that confirms a cancellation. Nearly all of it is read from shared stores,
 * so the calling component must be an observer to follow their changes.
 */
import { useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { useFloatView } from '../shared/cards/useFloatView'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SheetPositionSpot } from '../sheet/stores/SheetPositionSpot'
import { heldCoins } from './funds/heldCoins'

export function useSpot() {
  const { t } = useTranslation()
  const { order } = Core.Launcher.spot
  // Holds the open orders only while the page is shown and a user is logged in.
  useWhileShown(() => order.hold(), { when: Store.login })
  // The store outlives the page, so details left open earlier are closed on mounting, before
  // anything is painted.
  useLayoutEffect(() => SheetPositionSpot.setShowDetails(false), [])
  useFloatView()

  const { funds, orders, history } = SheetPosition.SpotTabIndex
  return {
    tabs: [
      { text: t('tradeSheet.spot.thFunds'), value: funds, len: heldCoins().others.length },
      { text: t('tradeSheet.spot.thOrders'), value: orders, len: order.count },
      { text: t('tradeSheet.spot.thHistory'), value: history },
    ],
    tabIndex: SheetPosition.spotTabIndex,
    hasSearch: SheetPosition.spotFundsSearchVisible,
    showDetails: SheetPositionSpot.showDetails,
    isDialogVisible: SheetPosition.spotRevokeDialogIsVisible,
    handleTabChange: SheetPosition.setSpotTabIndex,
    handleDialogClose: SheetPosition.closeSpotRevokeDialog,
    // Doesn't wait for the answer: the next order can be cancelled meanwhile.
    handleDialogConfirm: async () => void SheetPosition.pressSpotRevokeDialogConfirmBtn(t),
  }
}
