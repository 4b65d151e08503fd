/*
 * Shows the parts of the account twice, as bars on the left and as a legend with amounts on the
 * right. Both sides use the same part names, which also select the label and the colour of the
 * dot, so an entry can be matched to its bar.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import type { Decimal } from '@/core/numbers/math'
import { assetStyles } from '../assetStyles'
import type { AccountParts } from './accountParts'
import { barValue } from './barValue'
import { type Part, partColors, ShareBars } from './ShareBars'

/** The parts of the futures account as shares of its equity, and their amounts. */
export function PerpetualAssetsBarChart({ data, digits }: { data: AccountParts; digits: number }) {
  const { t } = useTranslation()
  const { equity, balance, isolate, cross } = data
  // The legend follows this order from top to bottom. The type rejects an unknown part, but
  // doesn't notice one that is left out.
  const legend: [Part, Decimal][] = [
    ['total', equity],
    ['available', balance],
    ['isolateMargin', isolate.margin],
    ['isolateProfitLoss', isolate.profitLoss],
    ['crossMargin', cross.margin],
    ['crossProfitLoss', cross.profitLoss],
  ]
  // The total is the equity measured against itself, hence 100. With an equity of 1000, a balance
  // of 250 gives a bar of 25. An unknown amount is NaN and gives a bar of 0.
  return (
    <View style={styles.row}>
      <ShareBars
        total={100}
        available={barValue(balance, equity)}
        isolateMargin={barValue(isolate.margin, equity)}
        isolateProfitLoss={barValue(isolate.profitLoss, equity)}
        crossMargin={barValue(cross.margin, equity)}
        crossProfitLoss={barValue(cross.profitLoss, equity)}
      />
      <View style={styles.legend}>
        {legend.map(([part, amount]) => {
          // The key contains the part's name, so renaming a part means renaming its text in the
          // translations as well.
          const label = t(`assets.perpetual.barChart.${part}`)
          return (
            <View key={part} role="group" aria-label={label} style={styles.entry}>
              <View style={styles.texts}>
                <Text style={[assetStyles.caption, styles.right]}>{label}</Text>
                <FittedText style={[assetStyles.figure, styles.right]}>
                  {figure(amount, { digits })}
                </FittedText>
              </View>
              <View style={[styles.dot, { backgroundColor: partColors[part] }]} />
            </View>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  legend: { flex: 1, justifyContent: 'space-between', paddingTop: 27, paddingBottom: 8 },
  entry: { flexDirection: 'row', gap: 8 },
  texts: { flex: 1 },
  right: { textAlign: 'right' },
  dot: { width: 9, height: 9, marginTop: 4, borderRadius: 4.5 },
})
