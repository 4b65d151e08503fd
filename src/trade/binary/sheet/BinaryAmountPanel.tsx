/*
 * Lays out the stake part of the bet form. The stake can be typed or set with the slider, and both
 * go through handlers of the same form object, from which the stake, rate, payout and balance are
 * read back. The panel works out no figures itself, so a change in how they are computed belongs
 * in the hook.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { StepSlider } from '@/components/StepSlider/StepSlider'
import { appTheme } from '@/core/theme/appTheme'
import type { Issues } from '@/models/margin/binary/Issues'
import { AvailableRow } from '../../shared/form/AvailableRow'
import { FundsSheet } from '../../shared/form/FundsSheet'
import { NumberField } from '../../shared/form/NumberField'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { BinaryDigitsPopup } from './BinaryDigitsPopup'
import { FigureBox } from './FigureBox'
import { useMain } from './useBinaryAmountPanel'
import { usePopupPlace } from './usePopupPlace'

const { colors } = appTheme

/** Stake times rate equals payout, over the stake slider and the balance. */
export const BinaryAmountPanel = observer(({ tracker }: { tracker: Issues }) => {
  const { t } = useTranslation()
  // The product's tracker goes in, and the values and handlers for the fields come out. A product
  // that does not support digits leaves the rate box without a press handler, so its popup cannot
  // be opened there.
  const form = useMain(tracker)
  // The anchor sits on the rate box, and the popup is placed by the coord that belongs to it.
  // Drawing the popup takes both isMantissa and coord, so nothing appears until the place is
  // known.
  const { anchor, coord } = usePopupPlace(form.isMantissa)
  // The popup and the funds sheet stand outside the sheet body, so its gaps do not apply to them.
  // The slider stays disabled until the balance is known.
  return (
    <>
      <SheetBody gap={12}>
        <View style={styles.row}>
          <NumberField
            label={`${t('tradeSheet.binary.invest')} (USDT)`}
            prefix="$"
            value={form.amount}
            inputRef={form.amountEl}
            style={styles.wide}
            onChangeText={form.handleAmountChange}
            onFocus={form.handleAmountInputFocus}
            onBlur={form.handleAmountInputBlur}
          />
          <Icon name="fa-light fa-xmark" size={12} color={colors.grey8} />
          <FigureBox
            label={t('tradeSheet.binary.rate')}
            value={form.rateText}
            isOpen={form.isMantissa}
            innerRef={anchor}
            style={styles.narrow}
            onPress={form.isSupportMantissa ? form.handleMantissaOpen : undefined}
          />
          <Icon name="fa-light fa-equals" size={12} color={colors.grey8} />
          <FigureBox
            label={`${t('tradeSheet.binary.payout')} (USDT)`}
            value={form.payoutText}
            style={styles.wide}
          />
        </View>
        <StepSlider
          accessibilityLabel={t('tradeSheet.binary.invest')}
          range={form.sliderRange}
          disable={!form.isBalanceKnown || undefined}
          value={form.amount}
          setValue={form.handleSliderChange}
        />
        <AvailableRow label={form.balanceLabel} value={form.balance} onAddFunds={form.handleBalance} />
      </SheetBody>
      {form.isMantissa && coord && <BinaryDigitsPopup coord={coord} />}
      <FundsSheet visible={form.fundsVisible} onClose={form.handleFundsSheetClose} />
    </>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  wide: { flex: 1 },
  // Wide enough for a rate such as 5.994.
  narrow: { width: 76 },
})
