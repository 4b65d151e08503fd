import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  /** The height of the content's first line, on which the dot is centred. */
  dotContainerHeight?: number
  children: ReactNode
}

/** A row of a bulleted list. */
export const WithDotItem = ({ dotContainerHeight = 28, children }: Props) => (
  <View style={styles.row}>
    <View style={[styles.column, { height: dotContainerHeight }]}>
      <View style={styles.dot} />
    </View>
    <View style={styles.content}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  column: { alignItems: 'center', justifyContent: 'center', width: 13 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: appTheme.colors.grey5 },
  content: { flex: 1 },
})
