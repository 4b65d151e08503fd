/*
 * Shows either a button that requests a code or the seconds left until the next request. A press
 * waits for `onPress`, and an answer of true starts the countdown. While the count is above zero a
 * plain text takes the button's place, and the button comes back by itself at zero.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { touchHeight } from '../press/touchTarget'
import { Text } from '../text/Text'
import { useCountdown } from './useCountdown'

const { colors } = appTheme

export type GetCodeProps = { disabled?: boolean; activeOpacity?: number; seconds?: number }

type Props = GetCodeProps & {
  yellowBtn?: boolean
  inputFontSize: number
  /** Sends the code and resolves with whether it was sent. It shows its own messages. */
  onPress?: () => Promise<boolean>
}

/** Asks for a code, then counts down to the next one. */
export function GetCodeBtn({ yellowBtn, inputFontSize, disabled, activeOpacity, seconds, onPress }: Props) {
  const { t } = useTranslation()
  const { count, start } = useCountdown(seconds)
  // This decides just the colour. The press itself is prevented by the text that replaces the
  // button, or by `disabled`.
  const isResting = count > 0 || disabled
  const color = isResting ? colors.grey5 : yellowBtn ? colors.yellow : colors.cyan
  const text = { color, fontSize: inputFontSize }

  const handlePress = async () => {
    // A rejection counts as not sent: the button stays ready for another try, and no unhandled
    // rejection is left behind. Without `onPress` the result is undefined, which starts nothing
    // either.
    const isSent = await onPress?.().catch(() => false)
    if (isSent) start()
  }

  return (
    <View style={styles.row}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      {count > 0 ? (
        <Text style={text}>{t('app.secDown', { count })}</Text>
      ) : (
        <TouchableOpacity
          disabled={disabled}
          activeOpacity={activeOpacity}
          hitSlop={{ ...touchHeight(inputFontSize), left: 10, right: 10 }}
          onPress={handlePress}
        >
          <Text style={[text, disabled && { opacity: activeOpacity }]}>{t('app.getCode')}</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: Screen.w(20) },
  bar: { width: 1, height: 10, marginRight: 10 },
})
