import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { AskDialog } from '../shared/AskDialog'
import { useFloatView } from '../shared/cards/useFloatView'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../sheet/stores/SheetPositionPerpetual'
import { PerpetualClosePage } from './close/PerpetualClosePage'
import { PerpetualPositionDetail } from './edit/PerpetualPositionDetail'
import { getPerp } from './getPerp'
import { PerpetualPositionHistoryDetail } from './history/PerpetualPositionHistoryDetail'
import { PerpetualTradeHistoryDetail } from './history/PerpetualTradeHistoryDetail'
import { sendCancellation } from './orders/cancelOrder'
import { PerpetualOrderDetail } from './orders/PerpetualOrderDetail'
import { leavePages } from './positions/leavePages'
import { PerpetualLists } from './positions/PerpetualLists'
import { dealToClose, dealToEdit } from './positions/preparedDeals'
import { useLiveData } from './useLiveData'

const handleClose = () => SheetPositionPerpetual.setShowDetails(false)

/** The detail page of the row that was chosen on the current tab. */
const PerpetualDetailSwitch = observer(() => {
  const {
    PerpetualTabIndex: tabs,
    perpetualOrder,
    perpetualPositionHistory,
    perpetualHistory,
  } = SheetPosition
  const deal = dealToEdit()
  switch (SheetPosition.perpetualTabIndex) {
    case tabs.position:
      return deal ? <PerpetualPositionDetail deal={deal} onClose={handleClose} /> : null
    case tabs.orders:
      return perpetualOrder && <PerpetualOrderDetail record={perpetualOrder} onClose={handleClose} />
    case tabs.positionHistory:
      return (
        perpetualPositionHistory && (
          <PerpetualPositionHistoryDetail record={perpetualPositionHistory} onClose={handleClose} />
        )
      )
    default:
      return (
        perpetualHistory && <PerpetualTradeHistoryDetail record={perpetualHistory} onClose={handleClose} />
      )
  }
})

function usePerpetual() {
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

/** The perpetual body of the positions sheet: the lists, the details of one row, or the page that closes a position. */
export const PerpetualPositionPanel = observer(() => {
  const { t } = useTranslation()
  const { dealToClose, showDetails } = usePerpetual()
  const underClosePage = showDetails ? <PerpetualDetailSwitch /> : <PerpetualLists />
  return (
    <View style={styles.panel}>
      {dealToClose ? <PerpetualClosePage deal={dealToClose} /> : underClosePage}
      <AskDialog
        isVisible={SheetPosition.perpetualRevokeOrderDialogIsVisible}
        question={t('tradeSheet.perpetual.confirmRevokeOrder')}
        onCancel={SheetPosition.closePerpetualRevokeOrderDialog}
        onConfirm={sendCancellation}
      />
    </View>
  )
})

const styles = StyleSheet.create({ panel: { flex: 1 } })
