/*
 * Shows a label, a text that may be shortened and a button that copies the text in full.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DrawerIcons } from '@/assets/DrawerIcons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { label: string; text: string; onCopy: (text: string) => void }

/** A long text loses its middle. Browsers only cut at the end, so the end is a text of its own. */
const endLength = 9

/**
 * Twelve characters split into the first three and the last nine. With nine or fewer the first
 * part is empty and the second holds everything.
 */
export function CopyRow({ label, text, onCopy }: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.text}>
        <Text style={styles.start} numberOfLines={1}>
          {text.slice(0, -endLength)}
        </Text>
        <Text>{text.slice(-endLength)}</Text>
      </View>
      <TouchableOpacity
        hitSlop={reach}
        accessibilityLabel={`${t('kit.copy')} ${label}`}
        onPress={() => onCopy(text)}
      >
        <SvgXml xml={DrawerIcons.copy} width={18} />
      </TouchableOpacity>
    </View>
  )
}

/**
 * Widens the icon from 18 to 44; on the left it just fills the gap of 12 to the text.
 */
const reach = { top: 14, bottom: 14, left: 12, right: 14 }
/**
 * Only the start may shrink, so the last nine characters keep their width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48 },
  label: { color: appTheme.colors.grey5 },
  text: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
  start: { flexShrink: 1 },
})
