/*
 * Draws one row for each entry of INTERVALS, with a label and the dollar volume liquidated in that
 * many hours. A single load per coin serves all the rows, since each one picks its own field from
 * the same totals.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { INTERVALS } from './INTERVALS'
import { statistics } from './statistics'

/** How much of a coin was liquidated in the last hours. */
export const Totals = observer(({ coin }: { coin: string }) => {
  const { t } = useTranslation()
  // The rows don't wait for this load. Until it is done each figure is undefined, and the
  // `missing` text is asked for instead.
  const { value: totals } = useLoader(() => statistics.totals(coin), coin)
  // Amounts get as many decimals as USDT has, or none if that currency isn't known.
  const digits = Core.Launcher.app.currency.obj.USDT?.scale ?? 0
  return INTERVALS.map((hours) => (
    <View key={hours} style={styles.row}>
      <Text style={styles.label}>{t(`coinGlass.${hours}hr`) + t('coinGlass.rekt')}</Text>
      <Text
        style={styles.value}
      >{`$${figure(totals?.[`h${hours}TotalVolUsd`], { digits, missing: '-' })}`}</Text>
    </View>
  ))
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: guide.space.coinGlassInfoTextMarginTop,
    paddingHorizontal: 20,
  },
  label: { fontSize: guide.fontSize.S, color: colors.grey5 },
  value: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
})
