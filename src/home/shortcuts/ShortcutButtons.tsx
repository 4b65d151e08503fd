/*
 * Lays out shortcut keys as a wrapping grid of buttons. One key picks the icon and the label and
 * is what onPress receives, so a key must not occur twice in a list. A key without an icon gets an
 * empty source.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { HomeIcons } from '@/assets/HomeIcons'
import { BtnItem } from './BtnItem'
import type { ShortcutKey } from './shortcuts'

type Props = { keys: ShortcutKey[]; onPress: (key: ShortcutKey) => void }

export function ShortcutButtons({ keys, onPress }: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.grid}>
      {keys.map((key) => (
        <BtnItem
          key={key}
          source={HomeIcons.newIcon[key] ?? ''}
          title={t(`home.button.${key}`)}
          onPress={() => onPress(key)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 6, paddingVertical: 8 },
})
