/*
 * Lays out the futures account as one scrolling column of balance, buttons, gauge and bar chart. A
 * single hook call supplies the figures, so the rings and the bars are drawn from the same parts
 * and rounded to the same digits in each render.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { BalanceView } from '@/components/balance/BalanceView'
import { Divider } from '@/components/pictures/Divider'
import { figure } from '@/core/numbers/figure'
import { assetStyles, gutter } from '../assetStyles'
import { balanceRings } from './balanceRings'
import { PerpetualAssetsBarChart } from './PerpetualAssetsBarChart'
import { PerpetualButtons } from './PerpetualButtons'
import { Ratio } from './Ratio'
import { usePerpetualAssets } from './usePerpetualAssets'

/** The futures account: its equity, how near its cross positions are to liquidation, and what it is made of. */
export const PerpetualAssets = observer(() => {
  const { t } = useTranslation()
  // An undefined ratio is one not known yet, and the gauge then shows "--". Without a cross
  // position the ratio is a known 0.
  const { isLoading, parts, digits, crossRatio } = usePerpetualAssets()
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <BalanceView
        style={assetStyles.balance}
        data={{
          isLoading,
          equity: figure(parts.equity, { digits, commas: false }),
          equityPrecision: digits,
          chartData: balanceRings(parts, digits, t),
        }}
      />
      <PerpetualButtons />
      <Ratio rate={crossRatio} rateText={t('assets.perpetual.crossMarginRatio')} />
      <Divider style={styles.divider} />
      <PerpetualAssetsBarChart data={parts} digits={digits} />
    </ScrollView>
  )
})

/**
 * The negative margin cancels the side padding of the content, so the divider runs from edge to
 * edge.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: gutter, paddingBottom: gutter },
  divider: { marginHorizontal: -gutter },
})
