import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { PerpetualOrderForm } from './PerpetualOrderForm'
import { PerpetualSheetFooter } from './PerpetualSheetFooter'
import type { OrderDraft } from './useOrderDraft'

export const PerpetualTradeBody = observer(({ draft }: { draft?: OrderDraft }) => {
  const deal = draft?.entry.deal
  return (
    <>
      <OrderHeader kind="perpetual" pair={deal?.aliasPair} />
      {draft ? (
        <PerpetualOrderForm key={deal?.code} {...draft} />
      ) : (
        <ActivityIndicator color={appTheme.colors.grey5} style={styles.waiting} />
      )}
      <PerpetualSheetFooter entry={draft?.entry} />
    </>
  )
})

const styles = StyleSheet.create({ waiting: { flex: 1 } })
