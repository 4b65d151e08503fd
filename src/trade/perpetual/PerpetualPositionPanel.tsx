import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AskDialog } from '../shared/AskDialog'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { PerpetualClosePage } from './close/PerpetualClosePage'
import { sendCancellation } from './orders/cancelOrder'
import { PerpetualDetailSwitch } from './positions/PerpetualDetailSwitch'
import { PerpetualLists } from './positions/PerpetualLists'
import { usePerpetual } from './positions/usePerpetual'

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
