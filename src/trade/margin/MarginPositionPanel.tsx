/*
 * Fills the margin part of the positions sheet with either a tabbed list or the detail page of one
 * trade, while both dialogs stay mounted beside it. The hook supplies the tabs, the details flag
 * and the confirm dialog's state and handlers. The detail switch takes no props: it reads the
 * chosen trade from the shared SheetPosition store, so that trade must be stored before the
 * details are shown.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AskDialog } from '../shared/AskDialog'
import { ListTabs } from '../shared/cards/ListTabs'
import { useTradeMode } from '../shared/TradeMode'
import { MarginHistoryDetail } from './history/MarginHistoryDetail'
import { MarginHistoryList } from './history/MarginHistoryList'
import { MarginAddMarginDialog } from './MarginAddMarginDialog'
import { MarginOrderDetail } from './MarginOrderDetail'
import { MarginOrderList } from './MarginOrderList'
import { MarginPositionDetail } from './positions/MarginPositionDetail'
import { MarginPositionList } from './positions/MarginPositionList'
import { useMargin } from './useMarginPositionPanel'

/** The detail page of the list that is chosen. The records are gone after signing out. */
const MarginDetailSwitch = observer(() => {
  const { SheetPosition } = useTradeMode()
  const { marginTabIndex, MarginTabIndex } = SheetPosition
  // Each list keeps its chosen trade in its own slot, and an empty slot renders nothing, so the
  // detail component never has to handle a missing trade.
  if (marginTabIndex === MarginTabIndex.orders) {
    return SheetPosition.ordersOrder && <MarginOrderDetail order={SheetPosition.ordersOrder} />
  }
  if (marginTabIndex === MarginTabIndex.history) {
    return SheetPosition.historyOrder && <MarginHistoryDetail trade={SheetPosition.historyOrder} />
  }
  // Any index other than orders or history ends here, which matches the fallback of the list
  // below.
  return SheetPosition.positionOrder && <MarginPositionDetail position={SheetPosition.positionOrder} />
})

/** By the index of their tabs. */
const lists = [MarginPositionList, MarginOrderList, MarginHistoryList]

/** The margin body of the positions sheet: positions, pending orders and closed trades, or the details of one. */
export const MarginPositionPanel = observer(() => {
  const panel = useMargin()
  // The array order must follow the tab order. An index without an entry shows the positions
  // instead of trying to render undefined.
  const List = lists[panel.tabIndex] ?? MarginPositionList
  return (
    <View style={styles.panel}>
      {panel.showDetails ? (
        <MarginDetailSwitch />
      ) : (
        <>
          <ListTabs
            tabs={panel.tabs}
            value={panel.tabIndex}
            link={panel.closeAll}
            onChange={panel.handleTabChange}
          />
          <List />
        </>
      )}
      <AskDialog
        isVisible={panel.isDialogVisible}
        question={panel.dialogContent}
        onCancel={panel.handleDialogClose}
        onConfirm={panel.handleDialogConfirm}
      />
      <MarginAddMarginDialog />
    </View>
  )
})

const styles = StyleSheet.create({ panel: { flex: 1 } })
