/*
 * Shows a title and below it either two texts or, while loading, two placeholder bars. The texts
 * come ready-made from the caller, and `FittedText` displays them. `memo` skips a render when no
 * prop has changed, which needs callers to pass styles that keep their identity.
 */
import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { FittedText } from '../text/FittedText'
import { Text } from '../text/Text'
import { LinearGradientComponentSkeleton } from './LinearGradientComponentSkeleton'

/**
 * The style props come after the built-in ones in each array, so they can override single
 * properties. The text styles have no effect on the placeholders.
 */
type Props = {
  isLoading?: boolean
  title?: string
  totalBalanceText?: string
  totalBalanceSubText?: string
  containerStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  totalBalanceTextContainerStyle?: StyleProp<ViewStyle>
  totalBalanceTextStyle?: StyleProp<TextStyle>
  totalBalanceSubTextStyle?: StyleProp<TextStyle>
}

/** A title, a big figure and a line under it. */
export const TotalBalance = memo((props: Props) => {
  // Only undefined falls back to these texts; an empty string is shown as it is.
  const {
    isLoading = false,
    title = 'Total Balance',
    totalBalanceText = '--',
    totalBalanceSubText = '--',
  } = props
  // The placeholders take up the same height as the texts they stand in for, so that the layout
  // does not jump: 29 plus two margins of 4 is the figure's line height of 37, and 18 is that of
  // the line below.
  return (
    <View style={props.containerStyle}>
      <Text style={[styles.title, props.titleStyle]}>{title}</Text>
      {isLoading ? (
        <>
          <LinearGradientComponentSkeleton
            animation="wave"
            width={137}
            height={29}
            style={styles.figureBar}
          />
          <LinearGradientComponentSkeleton animation="wave" width={147} height={18} />
        </>
      ) : (
        <>
          <View style={props.totalBalanceTextContainerStyle}>
            <FittedText style={[styles.figure, props.totalBalanceTextStyle]}>{totalBalanceText}</FittedText>
          </View>
          <FittedText style={[styles.line, props.totalBalanceSubTextStyle]}>{totalBalanceSubText}</FittedText>
        </>
      )}
    </View>
  )
})

/**
 * Defined below the component, which works because it is read only during a render, after the
 * module has loaded.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  title: { fontSize: 14, lineHeight: 16, color: colors.black },
  figure: { fontSize: 25, lineHeight: 37, fontWeight: '700' },
  figureBar: { marginVertical: 4 },
  line: { fontSize: 14, lineHeight: 18, color: colors.grey5 },
})
