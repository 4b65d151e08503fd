/*
 * Lays out a card whose `data` takes three ways: the amount goes through `useBalanceTexts` to the
 * total, the chart entries go through `sectionsOf` to the rings, and the same entries go to the
 * legend. Being an observer, the card renders again when observable wallet data read during its
 * render changes. `isLoading` is handed to the total and the legend, which show their own
 * placeholders, while the rings are simply given no sections.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type ChartEntry, sectionsOf } from './ChartEntry'
import { LegendItem } from './LegendItem'
import { Ring } from './Ring'
import { TotalBalance } from './TotalBalance'
import { type Balance, useBalanceTexts } from './useBalanceTexts'

type BalanceData = Balance & {
  title?: string
  /** The total is not known yet. */
  isLoading?: boolean
  /** The legend shows amounts; with false it shows shares. */
  showChartValue?: boolean
  /** Ignored. */
  currency?: string
  /**
   * The entries' texts serve as React keys in the legend, so no two of them may be the same.
   */
  chartData?: ChartEntry[]
}

/** The balance card: a total with its fiat value, two rings of shares and their legend. */
export const BalanceView = observer(
  ({ data = {}, style }: { data?: BalanceData; style?: StyleProp<ViewStyle> }) => {
    const { t } = useTranslation()
    // These defaults replace only undefined, so an empty `title` stays empty.
    const { title = t('assets.balance.total'), showChartValue = true, chartData = [] } = data
    const { total, inFiat } = useBalanceTexts(data)
    // With no sections, `Ring` draws its plain grey circle, which is what the card shows while
    // loading.
    const ring = (layer: number) => (data.isLoading ? [] : sectionsOf(chartData, layer))
    // The inner ring is left out when no entry has layer 1, whereas the outer one is always drawn.
    // An entry with a share of zero still counts here and brings up an empty inner ring.
    const inner = ring(1)
    return (
      <View style={[styles.card, style]}>
        <View style={styles.top}>
          <TotalBalance
            title={title}
            isLoading={data.isLoading}
            totalBalanceText={total}
            totalBalanceSubText={inFiat}
            containerStyle={styles.total}
          />
          <View style={styles.rings}>
            <Ring radius={60} innerRadius={51} sections={ring(0)} />
            {inner.length > 0 && (
              <View style={styles.inner}>
                <Ring radius={47.5} innerRadius={45} sections={inner} />
              </View>
            )}
          </View>
        </View>
        <View style={styles.legend}>
          {chartData
            .filter(({ text }) => text)
            .map((entry) => (
              <LegendItem
                key={entry.text}
                entry={entry}
                showChartValue={showChartValue}
                isLoading={data.isLoading}
              />
            ))}
        </View>
      </View>
    )
  },
)

/**
 * The offset of 12.5 is the difference between the two radii, 60 - 47.5, and gives both rings the
 * same centre. It has to change along with either radius.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 20, paddingBottom: 18, paddingRight: 20 },
  top: { flexDirection: 'row', gap: 12, marginBottom: 25.5 },
  total: { flex: 1 },
  rings: { alignSelf: 'center' },
  inner: { position: 'absolute', left: 12.5, top: 12.5 },
  legend: { flexDirection: 'row', gap: 6 },
})
