/*
 * Lays out the transfer form with its account sheet, success dialog and coin picker, and keeps no
 * state of its own. The route's parameters go into useTransfer, which returns the values to show
 * and the handlers to call; every action runs through those handlers and comes back as new values
 * on the next render. The text field and the slider share one amount, so a change in either shows
 * in both. As an observer the screen renders again when observable data read by the hook changes,
 * such as a balance.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { CoinLogo, StepSlider } from '@/components/sheetKit'
import { FlatButton, PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FormPage } from '../form/FormPage'
import { walletStyles } from '../walletStyles'
import { AccountBlock } from './AccountBlock'
import { AccountSheet } from './AccountSheet'
import { AmountBox } from './AmountBox'
import { SuccessDialog } from './SuccessDialog'
import { useTransfer } from './useTransfer'

/** Moves a coin between the user's own accounts. */
export const Transfer = observer(({ route }: ScreenProps<'transferPage'>) => {
  const { t } = useTranslation()
  // One hideModal serves all three modals, because the hook remembers a single modal name and so
  // shows at most one at a time.
  const { coin, from, to, hideModal, ...form } = useTransfer(route.params)
  // With 25000.0000 USDT available, typing 25000.0001 sets isOverRange, which shows the alert and
  // disables the confirm button. The coin picker has no callback for its choice: it gets this
  // page's path, and the coin returns as new route parameters that useTransfer reads.
  return (
    <>
      <FormPage title={t('assets.transfer.1')} isHeld={form.isSending}>
        <View style={walletStyles.spread}>
          <PressableOpacity
            accessibilityLabel={`${t('assets.modal.listTitle')}, ${coin}`}
            style={[walletStyles.row, styles.coin]}
            disabled={!form.canChangeCurrency}
            onPress={form.showSelectCoinModal}
          >
            <CoinLogo code={coin} size={29} />
            <Text style={styles.code} numberOfLines={1}>
              {coin}
              <Text style={walletStyles.label}>{`｜${form.fullName}`}</Text>
            </Text>
            {form.canChangeCurrency && <Icon name="fa-solid fa-caret-down" size={12} color={colors.grey5} />}
          </PressableOpacity>
          <FlatButton
            primary
            xsmall
            type="outline"
            width={78}
            fontSize={12}
            title={t('assets.btn.deposit')}
            onPress={form.handleDeposit}
          />
        </View>
        <AccountBlock
          from={from}
          to={to}
          onAccountPress={form.handleAccountPress}
          onSwitch={form.handleAccountSwitch}
        />
        <View style={styles.amount}>
          <Text style={[walletStyles.caption, styles.right]}>
            {t(`assets.transfer.accountAvailable.type${from}`, { coin, money: form.available })}
          </Text>
          <AmountBox value={form.amount} hasError={form.isOverRange} onChangeText={form.handleAmountChange} />
          <Text role="alert" style={[walletStyles.caption, styles.error]}>
            {form.isOverRange && t('assets.transfer.insufficientBalance')}
          </Text>
          <StepSlider
            accessibilityLabel={t('assets.transfer.amount')}
            step={4}
            digit={form.digit}
            range={form.range}
            value={form.amount}
            forceStep={form.forceStep}
            setValue={form.handleSliderChange}
          />
        </View>
        <FlatButton
          primary
          title={t('assets.transfer.comifrmBtn')}
          containerStyle={styles.confirm}
          disabled={form.isSubmitDisabled}
          loading={form.isSending}
          onPress={form.handleSubmit}
        />
      </FormPage>
      <AccountSheet visible={form.accountVisible} data={form.accountsSheetData} onClose={hideModal} />
      <SuccessDialog
        visible={form.successDialogVisible}
        to={to}
        onClose={hideModal}
        onHistory={form.handleGoHistory}
      />
      <SelectCoinModal
        visible={form.earnCurrencyModalVisible}
        filter="isAsset"
        path="transferPage"
        close={hideModal}
      />
    </>
  )
})

const { colors } = appTheme
/**
 * The error line keeps a minimum height of 18 even when empty, so the slider does not jump when
 * the message comes or goes.
 */
const styles = StyleSheet.create({
  coin: { flexShrink: 1, height: 44 },
  code: { flexShrink: 1, fontSize: 18, fontWeight: '500' },
  amount: { gap: 6 },
  right: { textAlign: 'right' },
  error: { minHeight: 18, textAlign: 'right', color: colors.fall0 },
  confirm: { marginTop: 16 },
})
