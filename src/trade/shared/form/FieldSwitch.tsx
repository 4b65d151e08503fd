/*
 * Draws the current choice as one line of text and, when it can be switched, puts an icon beside
 * it and makes the whole a button. It holds no state: the press is only reported, and the new
 * choice comes back as `text`. `switchSlop` is exported so that a shield laid over the switch
 * covers the same touch area.
 */
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { steady } from '@/components/steady'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

/** Its touch target is higher than its text. */
export const switchSlop = { top: 9, bottom: 9 }

type Props = { text: string; isSmall?: boolean; style?: StyleProp<ViewStyle>; onPress?: () => void }

/**
 * Shows one of two choices, such as "Market" or "Limit"; a press switches. Without `onPress` it is plain
 * text.
 */
export const FieldSwitch = steady(function FieldSwitch({ text, isSmall = false, style, onPress }: Props) {
  const { t } = useTranslation()
  const word = (
    <Text numberOfLines={1} style={[styles.text, isSmall && styles.small]}>
      {text}
    </Text>
  )
  // The same `word` serves both forms, so they look alike apart from the icon, and the outer
  // `style` applies to either.
  if (!onPress) return <View style={[styles.row, style]}>{word}</View>
  return (
    <PressableOpacity
      accessibilityLabel={t('tradeSheet.controls.switch', { current: text })}
      hitSlop={switchSlop}
      style={[styles.row, style]}
      onPress={() => onPress()}
    >
      {word}
      <Icon name="fa-solid fa-repeat" size={12} color={colors.grey8} />
    </PressableOpacity>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
  text: { flexShrink: 1, fontSize: 13, fontWeight: '500' },
  small: { fontSize: 12, color: colors.grey8 },
})
