/*
 * Puts header, form and footer of the trade sheet together. Until the draft exists, a spinner
 * takes the place of the form, while header and footer are there from the start.
 */
import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { HeldForm } from '@/components/press/HeldForm'
import { appTheme } from '@/core/theme/appTheme'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { useTradeKind } from '../../shared/tradeKinds'
import { PerpetualOrderForm } from './PerpetualOrderForm'
import { PerpetualSheetFooter } from './PerpetualSheetFooter'
import type { OrderDraft } from './useOrderDraft'

export const PerpetualTradeBody = observer(({ draft }: { draft?: OrderDraft }) => {
  const deal = draft?.entry.deal
  const { sending } = useTradeKind('perpetual')
  // The code as key mounts a new form for each product. The footer stays outside HeldForm, so
  // holding the form doesn't cover it.
  return (
    <>
      <OrderHeader kind="perpetual" pair={deal?.aliasPair} />
      {draft ? (
        <HeldForm isHeld={sending.isAwaiting}>
          <PerpetualOrderForm key={deal?.code} {...draft} />
        </HeldForm>
      ) : (
        <ActivityIndicator color={appTheme.colors.grey5} style={styles.waiting} />
      )}
      <PerpetualSheetFooter draft={draft} />
    </>
  )
})

const styles = StyleSheet.create({ waiting: { flex: 1 } })
