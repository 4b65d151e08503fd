/*
 * Puts `TextInput` in a row between a magnifying glass and a cross. The text belongs to the
 * parent: typing and the cross both report through `onChangeText`, and the cross goes away once
 * the parent passes an empty `value` back. Without a `value` no cross is shown.
 */
import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Icon } from '@/assets/Icon'
import { appTheme } from '@/core/theme/appTheme'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { touchTarget } from '../press/touchTarget'
import { type Field, TextInput } from './TextInput'

const { colors } = appTheme

/**
 * `containerStyle` is for the outer box, `inputContainerStyle` for the row with the icons and
 * `inputStyle` for the text alone.
 */
type Props = Omit<TextInputProps, 'style' | 'allowFontScaling'> & {
  /**
   * Travels on to `TextInput` within `rest`, so the caller gets the platform's field itself.
   */
  innerRef?: Ref<Field>
  containerStyle?: StyleProp<ViewStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
}

/** A search field with a cross that empties it. */
export function SearchBar({ containerStyle, inputContainerStyle, inputStyle, ...rest }: Props) {
  const { t } = useTranslation()
  return (
    <View style={containerStyle}>
      <View style={[styles.field, inputContainerStyle]}>
        <Icon name="fa-regular fa-magnifying-glass" size={14} color={colors.grey5} />
        <TextInput
          placeholderTextColor={colors.grey5}
          accessibilityRole="search"
          returnKeyType="search"
          autoCorrect={false}
          {...rest}
          style={[styles.text, inputStyle]}
        />
        {!!rest.value && (
          <TouchableOpacity
            hitSlop={touchTarget(14)}
            accessibilityLabel={t('kit.clear')}
            onPress={() => rest.onChangeText?.('')}
          >
            <Icon name="fa-regular fa-circle-xmark" size={14} color={colors.grey5} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  )
}

/**
 * In a browser a flex item doesn't shrink below its content's width by default. `minWidth: 0` lets
 * the text give way, so that the cross stays inside the row.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.bottomBackground,
  },
  text: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, fontSize: 13 },
})
