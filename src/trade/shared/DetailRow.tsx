import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

type Props = {
  label: string
  value?: string
  color?: string
  /** The tight size of the lines under an order form. */
  isSmall?: boolean
  /** Shown at the right, after the value if there is one. */
  children?: ReactNode
}

/** A label at the left and its value at the right. */
export const DetailRow = memo(({ label, value, color = colors.black, isSmall = false, children }: Props) => {
  const size = isSmall ? styles.smallText : styles.text
  return (
    <View role="group" aria-label={label.trim()} style={[styles.row, isSmall && styles.smallRow]}>
      <Text style={[size, styles.label]}>{label}</Text>
      <View style={styles.end}>
        {value !== undefined && <Text style={[size, styles.value, { color }]}>{value}</Text>}
        {children}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 34 },
  smallRow: { minHeight: 20 },
  text: { fontSize: 13 },
  smallText: { fontSize: 12 },
  label: { maxWidth: '70%', color: colors.grey8 },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  value: { flexShrink: 1, textAlign: 'right', fontWeight: '500', fontVariant: ['tabular-nums'] },
})
