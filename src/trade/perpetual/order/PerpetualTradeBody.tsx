import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { SideButtons } from '../../shared/sheet/SideButtons'
import { PerpetualOrderForm } from './PerpetualOrderForm'
import { useFooter } from './useFooter'
import type { OrderDraft } from './useOrderDraft'

export const PerpetualTradeBody = observer(({ draft }: { draft?: OrderDraft }) => {
  const deal = draft?.entry.deal
  const { isBuy, isSending, handleSidePress } = useFooter(draft?.entry)
  return (
    <>
      <OrderHeader kind="perpetual" pair={deal?.aliasPair} />
      {draft ? (
        <PerpetualOrderForm key={deal?.code} {...draft} />
      ) : (
        <ActivityIndicator color={appTheme.colors.grey5} style={styles.waiting} />
      )}
      <OrderFooter kind="perpetual">
        <SideButtons isBuy={isBuy} isSending={isSending} onPress={handleSidePress} />
      </OrderFooter>
    </>
  )
})

const styles = StyleSheet.create({ waiting: { flex: 1 } })
