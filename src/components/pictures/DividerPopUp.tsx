import { type StyleProp, View, type ViewStyle } from 'react-native'
import { DividerImages } from '@/assets/img/DividerImages'
import { Image } from './Image'

/** The line on sheets and pop-ups. */
export const DividerPopUp = ({ style, height = 2 }: { style?: StyleProp<ViewStyle>; height?: number }) => (
  <View style={[{ justifyContent: 'flex-start' }, style]}>
    <Image source={DividerImages.line2pxPopup} contentFit="fill" style={{ width: '100%', height }} />
  </View>
)
