import { observer } from 'mobx-react-lite'
// Not the kit's `Text`, which merges its styles on every render: these cells render more often than anything
// else.
import { StyleSheet, Text } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import type { PlacedRow } from '../live/PlacedRow'
import { fluxColor } from './fluxColor'

const { colors, guide } = appTheme

/** Price and traded value. Before the first quote no price is shown, because 0 would look like a real one. */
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
