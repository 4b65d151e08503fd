/*
 * Draws the spot part of the positions sheet: tabs above one of three lists, or an order's detail
 * page in their place, with the cancel question available over both. The chosen tab, the chosen
 * orders and the flags live in the two sheet stores, and the observers here re-render when they
 * change. The tab index picks both the list and the kind of detail page, so the two stay in step.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { AskDialog } from '../shared/AskDialog'
import { ListTabs } from '../shared/cards/ListTabs'
import { useFloatView } from '../shared/cards/useFloatView'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SheetPositionSpot } from '../sheet/stores/SheetPositionSpot'
import { FundsSearch } from './funds/FundsSearch'
import { heldCoins } from './funds/heldCoins'
import { SpotFundsList } from './funds/SpotFundsList'
import { SpotOrderDetail } from './orders/SpotOrderDetail'
import { SpotOrderList } from './orders/SpotOrderList'
import { SpotOrderHistoryDetail } from './SpotOrderHistoryDetail'
import { SpotOrderHistoryList } from './SpotOrderHistoryList'

const handleClose = () => SheetPositionSpot.setShowDetails(false)

/** The detail page of the list that is chosen. The records are gone after signing out. */
const SpotDetailSwitch = observer(() => {
  const { spotTabIndex, SpotTabIndex, spotOrdersOrder, spotHistoryOrder } = SheetPosition
  // Each of the two order lists keeps its own chosen order, so the tab decides which one is shown.
  // With none chosen the page stays empty.
  if (spotTabIndex === SpotTabIndex.history) {
    return spotHistoryOrder && <SpotOrderHistoryDetail order={spotHistoryOrder} onClose={handleClose} />
  }
  return spotOrdersOrder && <SpotOrderDetail order={spotOrdersOrder} onClose={handleClose} />
})

function useSpot() {
  const { t } = useTranslation()
  const { order } = Core.Launcher.spot
  // The hold belongs to the panel and not to the orders list, because the orders tab shows its
  // count whichever tab is chosen.
  useWhileShown(() => order.hold(), { when: Store.login })
  // The flag lives in a store and outlasts the panel, so details left open would come back on the
  // next mount. A layout effect resets it before the screen is painted.
  useLayoutEffect(() => SheetPositionSpot.setShowDetails(false), [])
  useFloatView()

  const { funds, orders, history } = SheetPosition.SpotTabIndex
  // The funds count leaves USDT out: a user with BTC, ETH and USDT sees 2. The history tab has no
  // count.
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

/** By the index of their tabs. */
const lists = [SpotFundsList, SpotOrderList, SpotOrderHistoryList]

/** The spot body of the positions sheet: funds, open orders and past orders, or the details of an order. */
export const SpotPositionPanel = observer(() => {
  const { t } = useTranslation()
  const panel = useSpot()
  // The order of the lists has to match the values in SpotTabIndex; an index outside them falls
  // back to the funds. Changing the tab unmounts the old list, which is what ends the history's
  // loads.
  const List = lists[panel.tabIndex] ?? SpotFundsList
  return (
    <View style={styles.panel}>
      {panel.showDetails ? (
        <SpotDetailSwitch />
      ) : (
        <>
          <ListTabs tabs={panel.tabs} value={panel.tabIndex} onChange={panel.handleTabChange}>
            {panel.hasSearch && <FundsSearch />}
          </ListTabs>
          <List />
        </>
      )}
      <AskDialog
        isVisible={panel.isDialogVisible}
        question={t('tradeSheet.btn.confirmCloseOrderPosition')}
        onCancel={panel.handleDialogClose}
        onConfirm={panel.handleDialogConfirm}
      />
    </View>
  )
})

const styles = StyleSheet.create({ panel: { flex: 1 } })
