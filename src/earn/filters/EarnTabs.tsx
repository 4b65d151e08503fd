/*
 * Shows one translated tab for each item and reports a press by its index. The caller owns the
 * selection: it passes `tabIndex` in and has to update it on `onChange`.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Tab } from '@/components/sheetKit'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  /**
   * A tab is known only by its place here, so the order of `tabItems` must match the values of
   * `EarnType`. The keys must not repeat, as they are React keys too.
   */
  items: readonly { localizationKey: string }[]
  tabIndex: number
  onChange: (tabIndex: number) => void
}

/** The tabs above an earn list. */
export function EarnTabs({ items, tabIndex, onChange }: Props) {
  const { t } = useTranslation()
  return (
    <Tab
      value={tabIndex}
      onChange={(index) => onChange(index)}
      height={41}
      activeColor={colors.black}
      inactiveColor={colors.grey5}
      outerStyle={styles.bar}
      textStyle={styles.text}
    >
      {items.map(({ localizationKey }) => (
        <Tab.Item key={localizationKey}>{t(localizationKey)}</Tab.Item>
      ))}
    </Tab>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  bar: { flexGrow: 1, flexShrink: 1 },
  text: { fontSize: guide.fontSize.L, lineHeight: 20 },
})
