/*
 * Gives a settings form its reset and confirm buttons. The form owns the edited setting and passes
 * it in; reset hands the defaults back to the form, while confirm passes the setting to the store
 * and closes the sheet.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DividerPopUp } from '@/components/pictures/DividerPopUp'
import { FlatButton } from '@/components/press/FlatButton'
import { type IndicatorKey, type Indicators, layoutWith } from '../indicators'
import { chartSettings } from '../TradingviewStore'

type Props<Key extends IndicatorKey> = {
  indicator: Key
  /** What the form shows. */
  setting: Indicators[Key]
  onReset: (setting: Indicators[Key]) => void
}

/** Reset changes only the form. Confirm stores it and puts the indicator on the chart. */
export function Buttons<Key extends IndicatorKey>({ indicator, setting, onReset }: Props<Key>) {
  const { t } = useTranslation()
  const settings = chartSettings()
  const handleReset = () => onReset(settings.defaultSetting[indicator])
  const onSubmit = () => {
    const layout = settings.getChartlayout()
    // An indicator already on the chart keeps its place and isn't added twice. One that is missing
    // joins the layout even if the user changed nothing in the form.
    if (!layout.includes(indicator)) settings.setChartlayout(layoutWith(layout, indicator))
    settings.setIndicators(indicator, setting)
    // This hides the whole sheet rather than returning to the list.
    settings.toggleShowSetting(false)
  }
  return (
    <>
      <DividerPopUp />
      <View style={styles.bar}>
        <FlatButton
          grey2
          containerStyle={styles.button}
          title={t('tradingview.reset')}
          onPress={handleReset}
        />
        <FlatButton
          primary
          containerStyle={styles.button}
          title={t('tradingview.submit')}
          onPress={onSubmit}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12, paddingHorizontal: 20, paddingTop: 14 },
  button: { flex: 1 },
})
