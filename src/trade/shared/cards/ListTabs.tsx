/*
 * Draws a row of tabs with an optional action link and further content at the right. The caller
 * owns the choice: value marks the chosen tab, and a press only reports through onChange. The
 * number of tabs selects one of two layouts, which differ in spacing and in where the link goes.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { CountBadge } from '@/components/text/CountBadge'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'

const { colors } = appTheme
/** With more tabs the link gets a row of its own, or it would hide the last of them. */
const tabsBesideLink = 3

/** `len` counts the list's rows; 0 shows no badge. */
type ListTab = { text: string; value: number; len?: number }

type Link = { text: string; onPress: () => void }

type Props = {
  /**
   * Each value must be unique, since it serves as the key and decides which tab is marked.
   */
  tabs: ListTab[]
  value: number
  /**
   * Also called when the tab already chosen is pressed.
   */
  onChange: (value: number) => void
  /** Shown at the right, such as "Close All". */
  link?: Link
  /** Also shown at the right. */
  children?: ReactNode
}

/** On another tab it closes or cancels something else, and may do so at once. */
function ActLink({ text, onPress }: Link) {
  // The link and its shield take the same slop, so the shield reaches as far as the link can be
  // pressed. It renews when the text changes, as it does when another tab brings another action.
  const slop = touchTarget(16)
  return (
    <View>
      <PressableOpacity hitSlop={slop} onPress={onPress}>
        <Text style={styles.link}>{text}</Text>
      </PressableOpacity>
      <DoubleTapShield renewOn={text} slop={slop} />
    </View>
  )
}

/** The row that chooses among the lists of one kind of product. */
export function ListTabs({ tabs, value, onChange, link, children }: Props) {
  // Three tabs still share their row with the link; a fourth moves it below. The children stay in
  // the first row either way.
  const isCrowded = tabs.length > tabsBesideLink
  const linkButton = link && <ActLink {...link} />
  return (
    <>
      <View style={[styles.row, isCrowded && styles.crowdedRow]}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.fill}>
          <View accessibilityRole="tablist" style={[styles.tabs, isCrowded && styles.crowdedTabs]}>
            {tabs.map((tab) => (
              <PressableOpacity
                key={tab.value}
                accessibilityRole="tab"
                aria-selected={tab.value === value}
                hitSlop={{ top: 8, bottom: 8 }}
                style={[styles.tab, isCrowded && styles.crowdedTab, tab.value === value && styles.chosen]}
                onPress={() => onChange(tab.value)}
              >
                <Text
                  style={[
                    styles.text,
                    isCrowded && styles.crowdedText,
                    tab.value === value && styles.chosenText,
                  ]}
                >
                  {tab.text}
                </Text>
                {!!tab.len && <CountBadge value={tab.len} style={styles.badge} />}
              </PressableOpacity>
            ))}
          </View>
        </ScrollView>
        {!isCrowded && linkButton}
        {children}
      </View>
      {isCrowded && link && <View style={[styles.row, styles.linkRow]}>{linkButton}</View>}
    </>
  )
}

/**
 * In the crowded layout the row gives up 6 of its gutter and each tab pads by 6, so the first text
 * still starts at the gutter. A tab's height of 28 plus its hit slop of 8 on both sides fills the
 * strip's 44. The fill style lets a few tabs stretch over the full width, while more of them
 * scroll.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: popupWindow.gutter },
  linkRow: { justifyContent: 'flex-end', height: 28 },
  tabs: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 44 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 6,
  },
  chosen: { backgroundColor: colors.grey6 },
  text: { fontSize: 13, fontWeight: '500', color: colors.grey8 },
  fill: { flexGrow: 1 },
  crowdedRow: { paddingHorizontal: popupWindow.gutter - 6 },
  crowdedTabs: { flexGrow: 1, justifyContent: 'space-between', gap: 0 },
  crowdedTab: { gap: 4, paddingHorizontal: 6 },
  crowdedText: { fontSize: 12 },
  chosenText: { color: colors.black },
  badge: { backgroundColor: colors.grey7 },
  link: { fontSize: 13, fontWeight: '500', color: colors.secondary },
})
