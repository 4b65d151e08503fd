/*
 * Draws a line across the full width from an image, which is stretched to `height` without keeping
 * its proportions.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { DividerImages } from '@/assets/img/DividerImages'
import { Image } from './Image'

type Props = {
  style?: StyleProp<ViewStyle>
  height?: number
  /** Ignored: the line has its own colour. */
  color?: string
}

export const Divider = ({ style, height = 2 }: Props) => (
  <View style={[{ justifyContent: 'flex-start' }, style]}>
    <Image source={DividerImages.line2px} contentFit="fill" style={{ width: '100%', height }} />
  </View>
)
