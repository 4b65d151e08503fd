import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AskDialog } from '../shared/AskDialog'
import { ListTabs } from '../shared/cards/ListTabs'
import { MarginAddMarginDialog } from './add-margin-dialog/MarginAddMarginDialog'
import { MarginHistoryList } from './history/MarginHistoryList'
import { MarginDetailSwitch } from './MarginDetailSwitch'
import { MarginOrderList } from './pending/MarginOrderList'
import { MarginPositionList } from './positions/MarginPositionList'
import { useMargin } from './useMargin'

/** By the index of their tabs. */
const lists = [MarginPositionList, MarginOrderList, MarginHistoryList]

/** The margin body of the positions sheet: positions, pending orders and closed trades, or the details of one. */
export const MarginPositionPanel = observer(() => {
  const panel = useMargin()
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
