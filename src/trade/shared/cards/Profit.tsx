import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import type { Figure } from '@/core/numbers/math'
import { profitColor } from '../profitColor'

/** A figure as it is shown, and the value whose sign gives it its colour. */
export type Signed = { text: string; value: Figure }

/** A profit or loss in large type, with its rate under it. */
export const Profit = observer(({ amount, rate }: { amount: Signed; rate?: Signed }) => (
  <View>
    <FittedText style={[styles.amount, { color: profitColor(amount.value) }]}>{amount.text}</FittedText>
    {rate && <Text style={[styles.rate, { color: profitColor(rate.value) }]}>{rate.text}</Text>}
  </View>
))

const styles = StyleSheet.create({
  amount: { fontSize: 20, lineHeight: 24, fontWeight: '600', fontVariant: ['tabular-nums'] },
  rate: { fontSize: 12, lineHeight: 16, fontWeight: '500', fontVariant: ['tabular-nums'] },
})
