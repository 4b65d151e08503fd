/*
 * Prints an optional title and then one starred caption per line. The text itself is the React
 * key, so no two lines may be equal.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { walletStyles } from '../walletStyles'

/** The small print under a form. */
export const Notes = ({ title, lines }: { title?: string; lines: string[] }) => (
  <View style={styles.notes}>
    {!!title && <Text>{title}</Text>}
    {lines.map((line) => (
      <Text key={line} style={walletStyles.caption}>{`* ${line}`}</Text>
    ))}
  </View>
)

const styles = StyleSheet.create({ notes: { gap: 6 } })
