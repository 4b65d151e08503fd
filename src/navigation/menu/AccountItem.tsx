/*
 * Draws one line of the account list, with the label on the left and the amount on the right, as a
 * button only when there is something to do on a press.
 */
import { StyleSheet, View } from 'react-native'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { label: string; amount: string; onPress?: () => void }

/** The balance of one account, which leads to that account. */
export function AccountItem({ label, amount, onPress }: Props) {
  const content = (
    <>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.amount} numberOfLines={1}>
        {amount}
      </Text>
    </>
  )
  if (!onPress) return <View style={styles.row}>{content}</View>
  // The label on the touchable stands in for the texts inside it in a screen reader, so it has to
  // carry the amount too.
  return (
    <TouchableOpacity style={styles.row} accessibilityLabel={`${label}, ${amount}`} onPress={onPress}>
      {content}
    </TouchableOpacity>
  )
}

/**
 * The component reads these only when it renders, after the module has run, so they may stand
 * below it.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 40, paddingHorizontal: 20 },
  label: { fontSize: guide.fontSize.M, color: colors.grey8 },
  amount: { flex: 1, textAlign: 'right', fontSize: guide.fontSize.M },
})
