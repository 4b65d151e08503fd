import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FieldNote } from '../../shared/form/FieldNote'
import { FieldSwitch } from '../../shared/form/FieldSwitch'
import { NumberField } from '../../shared/form/NumberField'
import { popupWindow } from '../../shared/popupWindow'
import type { LegForm } from './useTpslSheet'

/** The take-profit or the stop-loss: its trigger price beside its profit or loss. */
export function TpslLeg({ form, priceTypeVisible = false }: { form: LegForm; priceTypeVisible?: boolean }) {
  const { t } = useTranslation()
  const isStopLoss = form.leg === 'slPrice'
  const label = t(isStopLoss ? 'tradeSheet.tpslSheet.stopLossPrice' : 'tradeSheet.tpslSheet.takeProfitPrice')
  return (
    <View testID={form.leg} style={styles.leg}>
      {priceTypeVisible && (
        <FieldSwitch
          isSmall
          text={t(`tradeSheet.tpslSheet.priceType.${form.priceType}`)}
          style={styles.priceType}
          onPress={form.onPriceTypeToggle}
        />
      )}
      <View style={styles.row}>
        <NumberField
          label={label}
          value={form.price}
          hasError={form.isExceeded}
          style={styles.price}
          onChangeText={form.onPriceChange}
          onFocus={form.onPriceFocus}
        />
        <NumberField
          label={t('tradeSheet.tpslSheet.pnl')}
          value={form.pnl}
          hasError={form.isExceeded}
          isSigned={isStopLoss}
          unit={form.unit}
          unitWidth={76}
          style={styles.pnl}
          onChangeText={form.onPnlChange}
          onFocus={form.onPnlFocus}
          onBlur={form.onPnlBlur}
          onUnitPress={form.onUnitToggle}
        />
      </View>
      {form.isExceeded && <FieldNote isError text={form.errText} />}
    </View>
  )
}

const styles = StyleSheet.create({
  leg: { gap: 6, marginTop: 4 },
  priceType: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row', gap: popupWindow.gap },
  price: { flex: 1 },
  pnl: { width: 176 },
})
