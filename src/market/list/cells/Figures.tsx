import { observer } from 'mobx-react-lite'
// The kit's text merges its styles with every drawing, and nothing in the app is drawn as often as these.
import { StyleSheet, Text } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import type { PlacedRow } from '../live/PlacedRow'
import { fluxColor } from './fluxColor'

const { colors, guide } = appTheme

/** Price and traded worth. Before its first quote a product has no price, and 0 would be one. */
export const Figures = observer(({ data }: { data: PlacedRow }) => {
  const { figures } = data
  return (
    <Text allowFontScaling={false} style={[styles.price, { color: fluxColor(figures) }]}>
      {figures.isQuoted ? figures.extra.price : '--'}
      {figures.isQuoted && <Text style={styles.volume}>{`\n${figures.extra.volume}`}</Text>}
    </Text>
  )
})

const styles = StyleSheet.create({
  price: parseFont({ fontSize: guide.fontSize.M, lineHeight: 18, fontWeight: '500', textAlign: 'right' }),
  volume: parseFont({ fontSize: guide.fontSize.XS10, color: colors.grey5 }),
})
