/*
 * Fills the shared title bar with the contract's alias, its price and, below that, its mark price.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { LiveFigure } from '../LiveFigure'
import { PageTitleBar } from './PageTitleBar'
import { useTopTitle } from './useTopTitle'

export const PerpetualTitleBar = observer(({ onBack }: { onBack: () => void }) => {
  // Only the alias is read here. LiveFigure calls the two read functions itself, so they must be
  // passed on uncalled.
  const { alias, readPrice, readMarkPrice } = useTopTitle()
  return (
    <PageTitleBar kind="perpetual" name={alias} onBack={onBack}>
      <LiveFigure testID="title-price" read={readPrice} style={styles.price} />
      <LiveFigure read={readMarkPrice} style={styles.markPrice} />
    </PageTitleBar>
  )
})

const { colors, guide } = appTheme
/**
 * The line heights of 20 and 15 add up to 35, which fits the bar's height of 44.
 */
const styles = StyleSheet.create({
  price: { fontSize: guide.fontSize.L, lineHeight: 20, fontWeight: '500' },
  markPrice: { fontSize: guide.fontSize.S, lineHeight: 15, color: colors.grey5 },
})
