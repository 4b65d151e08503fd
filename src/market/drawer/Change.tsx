/*
 * Draws a market row's price with its change on a second line of the same text. A row without a
 * quote shows only dashes, and a closed market shows a grey label where the rate would be.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { fluxColor } from '../list/cells/fluxColor'
import type { PlacedRow } from '../list/live/PlacedRow'

const { colors, guide } = appTheme

/** Price and change, one under the other. */
export const Change = observer(({ data }: { data: PlacedRow }) => {
  const { t } = useTranslation()
  const { figures } = data
  const { isQuoted, isUp, rate, extra } = figures
  // Colours the change alone. The price takes its colour from `fluxColor`, so the two lines can
  // differ.
  const color = isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
  const change = extra.isClosed ? t('market.closed') : rate
  return (
    <Text style={[styles.price, { color: fluxColor(figures) }]}>
      {isQuoted ? extra.price : '--'}
      {isQuoted && (
        <Text style={[styles.change, { color: extra.isClosed ? colors.grey5 : color }]}>{`\n${change}`}</Text>
      )}
    </Text>
  )
})

const styles = StyleSheet.create({
  price: { fontSize: guide.fontSize.M, lineHeight: 18, fontWeight: '500', textAlign: 'right' },
  change: { fontSize: guide.fontSize.S },
})
