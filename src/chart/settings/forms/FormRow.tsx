import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** A line of a form: its name at the left, its fields at the right. */
export const FormRow = ({ name, children }: { name: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.name}>{name}</View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 50, paddingHorizontal: 20 },
  name: { flex: 1 },
})
