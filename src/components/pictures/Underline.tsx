import { type StyleProp, View, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  type?: ViewStyle['borderStyle']
  size?: number
  color?: string
  style?: StyleProp<ViewStyle>
}

/** A thin line. Android draws dots only on a four-sided border, so all but the top side is clipped. */
export const Underline = ({ type = 'dotted', size = 1, color = appTheme.colors.grey5, style }: Props) => (
  <View style={[{ height: size, overflow: 'hidden' }, style]}>
    <View style={{ height: 4 * size, borderWidth: size, borderStyle: type, borderColor: color }} />
  </View>
)
