/*
 * Lays out two label-and-figure groups in one row, the profit with its rate first and the balance
 * at the right end. The texts are printed as they come in; only the colours of the profit and the
 * rate are worked out here, each from the `value` in its own `Signed`. The balance is a plain
 * string and keeps the default colour. Being an observer, the strip also re-renders when an
 * observable it reads changes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'
import { profitColor } from '../profitColor'
import type { Signed } from './Profit'

const { colors } = appTheme

type Props = { pnlLabel: string; pnl: Signed; rate: Signed; totalLabel: string; total: string }

/** Under a list of positions: their total profit or loss, and the account's balance. */
export const TotalsStrip = observer(({ pnlLabel, pnl, rate, totalLabel, total }: Props) => (
  <View style={styles.strip}>
    <View role="group" aria-label={pnlLabel}>
      <Text style={styles.label}>{pnlLabel}</Text>
      <Text style={[styles.figure, { color: profitColor(pnl.value) }]}>
        {pnl.text}
        <Text style={[styles.rate, { color: profitColor(rate.value) }]}>{` | ${rate.text}`}</Text>
      </Text>
    </View>
    <View role="group" aria-label={totalLabel} style={styles.end}>
      <Text style={styles.label}>{totalLabel}</Text>
      <Text style={styles.figure}>{total}</Text>
    </View>
  </View>
))

/**
 * `marginLeft: 'auto'` in `end` keeps the balance at the right after a wrap, where `space-between`
 * would put a lone item at the left.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    // Two long figures stand one under the other.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingHorizontal: popupWindow.gutter,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: colors.grey4,
  },
  end: { marginLeft: 'auto', alignItems: 'flex-end' },
  label: { fontSize: 11, lineHeight: 16, color: colors.grey8 },
  figure: { fontSize: 16, lineHeight: 22, fontWeight: '600', fontVariant: ['tabular-nums'] },
  rate: { fontSize: 12, fontWeight: '500' },
})
