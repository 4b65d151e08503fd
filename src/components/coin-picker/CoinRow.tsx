/*
 * Shows one coin as a pressable row with its logo, name and full name.
 */
import { StyleSheet } from 'react-native'
import { CoinLogo } from '../pictures/CoinLogo'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'
import type { OfferedCoin } from './coinChoices'

type Props = { coin: OfferedCoin; isFirst: boolean; onPress: () => void }

/**
 * Only a missing `fullName` falls back to the code; an empty one stays empty. The accessibility
 * label is the name alone, by which the tests tell a row from a trending chip.
 */
export const CoinRow = ({ coin: { code, name, fullName }, isFirst, onPress }: Props) => (
  <TouchableOpacity
    accessibilityLabel={name}
    style={[styles.row, isFirst && { paddingTop: 11 }]}
    onPress={onPress}
  >
    <CoinLogo code={code} size={21} />
    <Text style={styles.name} numberOfLines={1}>
      {name} <Text style={styles.fullName}>{fullName ?? code}</Text>
    </Text>
  </TouchableOpacity>
)

/**
 * The first row's `paddingTop` of 11 wins over `paddingVertical`, whatever their order.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 15.5 },
  name: { flexShrink: 1, fontSize: 16, color: '#ffffff' },
  fullName: { fontSize: 12, color: '#888888' },
})
