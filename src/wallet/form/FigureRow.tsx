/*
 * Shows one read-only figure beside its label, grouped under that label for assistive technology.
 */
import { View } from 'react-native'
import { Text } from '@/components/uiKit'
import { walletStyles } from '../walletStyles'

export const FigureRow = ({ label, value }: { label: string; value: string }) => (
  <View role="group" aria-label={label} style={walletStyles.spread}>
    <Text style={walletStyles.label}>{label}</Text>
    <Text style={walletStyles.figure}>{value}</Text>
  </View>
)
