/*
 * Shows a row's change as a coloured badge. A closed market comes first, with its label on grey
 * even if a rate is known; a row without a quote shows dashes on grey; otherwise the direction
 * picks the colour.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
// Not the kit's `Text`, which would merge these styles on every tick.
import { StyleSheet, Text } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import type { MarketRow } from '@/market/rows/MarketRow'
import type { PlacedRow } from '../live/PlacedRow'

const { colors, guide } = appTheme

/**
 * A component of its own, so that the translation hook runs only for closed markets and not in
 * every badge.
 */
const Closed = () => useTranslation().t('market.closed')

function colorOf({ isQuoted, isUp, extra }: MarketRow) {
  if (extra.isClosed || !isQuoted) return colors.grey4
  return isUp ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()
}

/** The change of the last 24 hours, or that the market is closed. */
export const ChangeBadge = observer(({ data }: { data: PlacedRow }) => {
  const { figures } = data
  const change = figures.isQuoted ? figures.rate : '--'
  return (
    <Text allowFontScaling={false} style={[styles.badge, { backgroundColor: colorOf(figures) }]}>
      {figures.extra.isClosed ? <Closed /> : change}
    </Text>
  )
})

/**
 * Built once, when the module loads. The line height equals the height of 28, which centres the
 * single line vertically.
 */
const styles = StyleSheet.create({
  badge: parseFont({
    width: 72,
    height: 28,
    borderRadius: 15,
    overflow: 'hidden',
    fontSize: guide.fontSize.S,
    lineHeight: 28,
    fontWeight: '500',
    textAlign: 'center',
    color: colors.lightText,
  }),
})
