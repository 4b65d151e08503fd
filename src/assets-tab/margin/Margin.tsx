/*
 * Puts the margin account's balances, buttons and daily results on one scrolling page, with two
 * dialogs beside it. useMarginAssets holds which dialog is open and supplies the buttons, the
 * handler behind the bonus link and the one that closes. The children only report a press, and the
 * dialogs follow from that state.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { ButtonsView } from '@/components/balance/ButtonsView'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { gutter } from '../assetStyles'
import { DayilyProfitAndLossContainer } from '../daily-pnl/DayilyProfitAndLossContainer'
import { BalanceInfo } from './BalanceInfo'
import { useMarginAssets } from './useMarginAssets'

/** The margin account: its current balances and its daily results. */
export const Margin = observer(() => {
  const { t } = useTranslation()
  // One value names the open dialog, so the deposit picker and the bonus message are never visible
  // together. Any other value hides both, and one closeDialog serves the two.
  const { btns, dialog, showBonus, closeDialog } = useMarginAssets()
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <BalanceInfo onBonusHint={showBonus} />
        <ButtonsView items={btns} />
        <DayilyProfitAndLossContainer />
      </ScrollView>
      <SelectCoinModal
        visible={dialog === 'deposit'}
        filter="rechargeAble"
        path="depositPage"
        close={closeDialog}
      />
      <MessageDialog
        isVisible={dialog === 'bonus'}
        source={Svgs.home.comingSoon}
        title={t('assets.balance.bonusHintTitle')}
        content={t('assets.balance.bonusHintContent')}
        contentAlign="left"
        close={closeDialog}
      />
    </>
  )
})

const styles = StyleSheet.create({ content: { padding: gutter } })
