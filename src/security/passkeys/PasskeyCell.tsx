/*
 * Draws a passkey as a row with its name, two times and buttons for editing and removing. It holds
 * no state and changes nothing itself: a press hands the whole passkey back to the parent through
 * onEdit or onDelete.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Passkey } from '@/account/user/answers'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { passkey: Passkey; onEdit: (passkey: Passkey) => void; onDelete: (passkey: Passkey) => void }

/** One passkey. Its times are shown as the server sends them. */
export function PasskeyCell({ passkey, onEdit, onDelete }: Props) {
  const { t } = useTranslation()
  // Without these defaults, a time left out of the answer would print as "undefined" after its
  // label.
  const { name, createTime = '--', lastTime = '--' } = passkey
  // The buttons show only an icon, so their labels tell a screen reader what they do. The name in
  // the label keeps the buttons of several rows apart, as in "Remove: Phone".
  return (
    <View style={styles.cell}>
      <View style={styles.lines}>
        <View style={styles.head}>
          <Icon name="fa-solid fa-arrow-right" size={9} color={colors.primary} />
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
        </View>
        <Text style={styles.time}>{`${t('security.passkey.created')}${createTime}`}</Text>
        <Text style={styles.time}>{`${t('security.passkey.LastUsed')}${lastTime}`}</Text>
      </View>
      <PressableOpacity
        style={styles.button}
        accessibilityLabel={`${t('bottomSheet.passkeyEditTitle')}: ${name}`}
        onPress={() => onEdit(passkey)}
      >
        <Icon name="fa-light fa-pen-line" size={14} color={colors.black} />
      </PressableOpacity>
      <PressableOpacity
        style={styles.button}
        accessibilityLabel={`${t('security.passkey.buttonRemove')}: ${name}`}
        onPress={() => onDelete(passkey)}
      >
        <Icon name="fa-light fa-trash-can" size={14} color={colors.black} />
      </PressableOpacity>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * lines takes the width that the two 40-wide buttons leave, and name may shrink, so a long name is
 * cut to one line instead of pushing the buttons out. The times are indented by 17, the arrow's 9
 * plus the gap of 8, to start under the name.
 */
const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 20,
    marginBottom: 12,
    paddingVertical: 14,
    paddingLeft: 14,
    paddingRight: 4,
    borderRadius: 8,
    backgroundColor: colors.grey2,
  },
  lines: { flex: 1, gap: 5 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2 },
  name: { flexShrink: 1 },
  time: { marginLeft: 17, fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'], color: colors.grey5 },
  button: { alignItems: 'center', justifyContent: 'center', width: 40, height: 44 },
})
