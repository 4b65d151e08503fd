/*
 * Sets a title and a text at opposite ends of one row.
 */
import { type StyleProp, type TextStyle, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { earnStyles } from '../earnStyles'

type Props = {
  title: string
  text: string
  titleStyle?: StyleProp<TextStyle>
  textStyle?: StyleProp<TextStyle>
}

/**
 * The caller's styles come last in the arrays, so they win over the shared ones.
 */
export const EarnDetailItemTitleText = ({ title, text, titleStyle, textStyle }: Props) => (
  <View style={earnStyles.spread}>
    <Text style={[earnStyles.label, titleStyle]}>{title}</Text>
    <Text style={[earnStyles.figure, textStyle]}>{text}</Text>
  </View>
)
