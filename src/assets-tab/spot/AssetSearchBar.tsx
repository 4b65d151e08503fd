/*
 * Draws the bar with the favourites checkbox, the search field and the sort button. The owner
 * holds the filter, the text and the sort state: they come in as props, and each change goes out
 * through a callback. Only the focus is kept here, because it just colours the magnifier.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Svgs } from '@/assets/Svgs'
import { type Field, TextInput } from '@/components/inputs/TextInput'
import { Svg } from '@/components/pictures/Svg'
import { Pressable } from '@/components/press/Pressable'
import { appTheme } from '@/core/theme/appTheme'
import { gutter } from '../assetStyles'

type Props = {
  isFavor: boolean
  isSort: boolean
  value: string
  onHookFavor: () => void
  /**
   * The field is controlled, so typed text stays only if the owner passes it back as the value.
   */
  onChangeText: (text: string) => void
  onSort: () => void
  /**
   * Reports that the field gains focus; losing it isn't reported.
   */
  onFocus: () => void
}

/**
 * The list adds this height to the offset of each row, so the bar must really be this high. Its
 * padding of 18 and 6 leaves 36 for the controls.
 */
export const searchBarHeight = 60

/** Filters and sorts the coins under it. */
export function AssetSearchBar({
  isFavor,
  isSort,
  value,
  onHookFavor,
  onChangeText,
  onSort,
  onFocus,
}: Props) {
  const { t } = useTranslation()
  // The magnifier lies outside the input, and needs this to move the focus into it.
  const input = useRef<Field>(null)
  const [hasFocus, setHasFocus] = useState(false)
  const iconColor = (isOn: boolean) => (isOn ? colors.cyan : colors.grey5)
  const handleFocus = () => {
    setHasFocus(true)
    onFocus()
  }
  // The magnifier is hidden from screen readers and from the tab order, since it only does what
  // touching the field does.
  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isFavor}
        accessibilityLabel={t('assetsTab.favoritesOnly')}
        style={styles.star}
        onPress={onHookFavor}
      >
        <Svg source={Svgs.other.favor} width={13} fill={iconColor(isFavor)} />
      </Pressable>
      <View style={styles.field}>
        <Pressable
          accessible={false}
          accessibilityRole="none"
          tabIndex={-1}
          style={styles.magnifier}
          onPress={() => input.current?.focus()}
        >
          <Icon name="fa-regular fa-magnifying-glass" size={14} color={iconColor(hasFocus)} />
        </Pressable>
        <TextInput
          innerRef={input}
          style={styles.input}
          placeholder={t('assets.spot.currency')}
          placeholderTextColor={colors.grey5}
          returnKeyType="done"
          autoCorrect={false}
          value={value}
          onChangeText={onChangeText}
          onFocus={handleFocus}
          onBlur={() => setHasFocus(false)}
        />
      </View>
      <Pressable
        accessibilityLabel={t('assetsTab.sort')}
        aria-selected={isSort}
        style={styles.sort}
        onPress={onSort}
      >
        <Svg source={Svgs.other.sortDown} width={17} stroke={iconColor(isSort)} />
      </Pressable>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * The zero minimum width lets the input shrink in a browser instead of pushing the sort button
 * aside. The outline of 0 removes the browser's focus ring; the magnifier's colour shows the
 * focus.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: searchBarHeight, paddingTop: 18, paddingBottom: 6 },
  star: { justifyContent: 'center', paddingLeft: gutter, paddingRight: 12 },
  field: { flex: 1, flexDirection: 'row', borderRadius: 8, backgroundColor: colors.headerTitleBg },
  magnifier: { justifyContent: 'center', paddingLeft: 12, paddingRight: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontSize: guide.fontSize.M,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  sort: { justifyContent: 'center', paddingLeft: 16, paddingRight: gutter },
})
