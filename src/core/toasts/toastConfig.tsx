import { useEffect } from 'react'
import { AccessibilityInfo, Platform, StyleSheet, Text, View } from 'react-native'
import type { ToastConfig, ToastConfigParams } from 'react-native-toast-message'
import { parseFont } from '../theme/parseFont'
import { Screen } from '../theme/Screen'
import type { ToastLook } from './ToastLook'

const maxLines = 7

/** Browsers read out a new alert by themselves. */
const isWeb = Platform.OS === 'web'

/** `time`: when the message came up. */
type Message = ToastConfigParams<(ToastLook & { time: number }) | undefined>

function ToastBox({ text1, props: look }: Message) {
  useEffect(() => {
    if (text1 && !isWeb) AccessibilityInfo.announceForAccessibilityWithOptions(text1, { queue: true })
  }, [text1])
  return (
    <View
      style={[styles.box, look?.style]}
      accessibilityRole="alert"
      accessibilityLiveRegion={isWeb ? 'polite' : 'none'}
    >
      {look?.renderLeadingIcon?.()}
      <View style={[styles.content, look?.contentContainerStyle]}>
        <Text
          style={parseFont([styles.text, look?.text1Style])}
          numberOfLines={maxLines}
          allowFontScaling={false}
        >
          {text1}
        </Text>
      </View>
    </View>
  )
}

/** How the one toast host of the app draws toasts. In the same box, a message that comes twice would be read out once. */
export const getToastConfig = (): ToastConfig => ({
  success: (toast: Message) => <ToastBox key={toast.props?.time} {...toast} />,
})

const background = '#2A2A2A'
const styles = StyleSheet.create({
  box: {
    // What it covers can still be pressed.
    pointerEvents: 'none',
    flexDirection: 'row',
    alignItems: 'center',
    width: Screen.screenWidth - 40,
    // A long message may need more.
    minHeight: 54,
    borderRadius: 6,
    borderLeftWidth: 5,
    borderLeftColor: background,
    backgroundColor: background,
    // The sheets have the same colour.
    boxShadow: '0 0 0 1px #5C5C5C, 0 4px 16px #00000099',
    opacity: 0.9,
  },
  content: { flex: 1, justifyContent: 'center', paddingHorizontal: 10 },
  text: { fontSize: 12, fontWeight: '400', color: '#ffffff', textAlign: 'center' },
})
