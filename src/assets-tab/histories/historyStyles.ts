import { StyleSheet } from 'react-native'
import { gutter } from '../assetStyles'

/** The three columns that the head and the rows share. */
export const historyStyles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: gutter },
  time: { width: 82, gap: 2 },
  type: { flex: 1, gap: 2 },
  amount: { alignItems: 'flex-end', gap: 2 },
})
