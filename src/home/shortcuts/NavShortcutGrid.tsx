/*
 * Shows the shortcuts under a heading per group, with one coin picker for them all. Presses from
 * each group go to the same handler of useShortcuts, which opens pages, the picker, or the
 * parent's sheets through setShow.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { Divider } from '@/components/pictures/Divider'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { ShortcutButtons } from './ShortcutButtons'
import { shortcutKeys } from './shortcutKeys'
import type { SetShow } from './shortcuts'
import { useShortcuts } from './useShortcuts'

/** Every shortcut, in groups. They don't move while the page is open. */
export function NavShortcutGrid({ setShow }: { setShow: SetShow }) {
  const { t } = useTranslation()
  // The function itself is passed, so React calls it once, on mounting. A switch or language that
  // changes later shows when the page is opened again. The group names double as translation keys,
  // and their order in the object is the order on the page.
  const [groups] = useState(shortcutKeys.groups)
  const { handlePress, pickerProps } = useShortcuts(setShow)
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      {Object.entries(groups).map(([name, keys]) => (
        <View key={name}>
          <Text style={styles.title} accessibilityRole="header">
            {t(`home.button.${name}`)}
          </Text>
          <ShortcutButtons keys={keys} onPress={handlePress} />
          <Divider />
        </View>
      ))}
      <SelectCoinModal {...pickerProps} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: 14, marginHorizontal: 20, fontSize: appTheme.guide.fontSize.L, fontWeight: '500' },
})
