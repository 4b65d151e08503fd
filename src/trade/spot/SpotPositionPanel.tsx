import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AskDialog } from '../shared/AskDialog'
import { ListTabs } from '../shared/cards/ListTabs'
import { FundsSearch } from './funds/FundsSearch'
import { SpotFundsList } from './funds/SpotFundsList'
import { SpotOrderHistoryList } from './history/SpotOrderHistoryList'
import { SpotOrderList } from './orders/SpotOrderList'
import { SpotDetailSwitch } from './SpotDetailSwitch'
import { useSpot } from './useSpot'

/** By the index of their tabs. */
const lists = [SpotFundsList, SpotOrderList, SpotOrderHistoryList]

/** The spot body of the positions sheet: funds, open orders and past orders, or the details of an order. */
export const SpotPositionPanel = observer(() => {
  const { t } = useTranslation()
  const panel = useSpot()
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
