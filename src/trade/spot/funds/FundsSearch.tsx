/*
 * Draws the search control next to the sheet's tabs: an icon while collapsed, a text field while
 * expanded. The expanded flag and the text live in SheetPosition, where the funds list reads the
 * text to filter its coins, so both survive an unmount of this component. Only the focus is local
 * state.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { type Field, TextInput } from '@/components/inputs/TextInput'
import { Pressable } from '@/components/press/Pressable'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { appTheme } from '@/core/theme/appTheme'
import { SheetPosition } from '../../sheet/stores/SheetPosition'

const { colors } = appTheme

/** A search icon that expands into the field that filters the funds. */
export const FundsSearch = observer(() => {
  const { t } = useTranslation()
  const label = t('market.search.title')
  const searchEl = useRef<Field>(null)
  const [hasFocus, setHasFocus] = useState(false)

  const handleSearchOpen = () => {
    // autoFocus counts only when the field mounts, so the focus has to be wanted by the time the
    // box expands.
    setHasFocus(true)
    SheetPosition.setSpotFundsSearchExpand(true)
  }
  const handleSearchClose = () => {
    // Blurred while the field still exists, since collapsing the box unmounts it.
    searchEl.current?.blur()
    SheetPosition.setSpotFundsSearchExpand(false)
    // The list filters by this text even while the box is collapsed, so leaving it would hide
    // coins with no visible reason.
    SheetPosition.setSpotFundsSearchText('')
  }

  if (!SheetPosition.spotFundsSearchExpand) {
    return (
      <PressableOpacity accessibilityLabel={label} hitSlop={touchTarget(18)} onPress={handleSearchOpen}>
        <Icon name="fa-regular fa-magnifying-glass" size={18} color={colors.grey8} />
      </PressableOpacity>
    )
  }
  // The outer box only passes touches beside the text on to the field. It is kept out of the
  // accessibility tree and the tab order, so the field and the clear button are reached on their
  // own.
  return (
    <Pressable
      role="none"
      accessible={false}
      tabIndex={-1}
      style={[styles.box, hasFocus && styles.focused]}
      onPress={() => searchEl.current?.focus()}
    >
      <Icon name="fa-regular fa-magnifying-glass" size={12} color={colors.grey8} />
      {/* A box that was left open comes back without the keyboard. */}
      <TextInput
        innerRef={searchEl}
        accessibilityLabel={label}
        autoFocus={hasFocus}
        autoCorrect={false}
        returnKeyType="done"
        value={SheetPosition.spotFundsSearchText}
        style={styles.input}
        onChangeText={SheetPosition.setSpotFundsSearchText}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
      />
      <PressableOpacity
        accessibilityLabel={t('kit.clear')}
        hitSlop={touchTarget(14)}
        onPress={handleSearchClose}
      >
        <Icon name="fa-regular fa-circle-xmark" size={14} color={colors.grey8} />
      </PressableOpacity>
    </Pressable>
  )
})

/**
 * The box grows with the free width up to 140, and minWidth 0 lets the input shrink along with it.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    // On a narrow phone the tabs beside it need the rest of the row.
    flexBasis: 86,
    flexGrow: 1,
    maxWidth: 140,
    height: 28,
    paddingHorizontal: 7,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.grey7,
  },
  focused: { borderColor: colors.black },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 13, outlineWidth: 0, outlineStyle: 'solid' },
})
