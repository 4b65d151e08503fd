/*
 * Draws the two round icon buttons of the share window and passes their presses to the callbacks
 * it is given. It keeps no state, so closing and sharing are up to the parent.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

/**
 * The icon has no text, so the label is what a screen reader announces. The wrapped onPress keeps
 * the press event from reaching the callback as an argument.
 */
const RoundButton = ({ label, icon, onPress }: { label: string; icon: string; onPress: () => void }) => (
  <PressableOpacity accessibilityLabel={label} style={styles.button} onPress={() => onPress()}>
    <SvgXml xml={icon} width={18} color={colors.grey5} />
  </PressableOpacity>
)

/** Close and share. They are below the card and are not part of the captured picture. */
export function Buttons({ onClose, onShare }: { onClose: () => void; onShare: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={styles.buttons}>
      <RoundButton label={t('kit.close')} icon={Icons.close} onPress={onClose} />
      <RoundButton
        label={t('tradeSheet.margin.historyDetail.btns.share')}
        icon={Icons.share}
        onPress={onShare}
      />
    </View>
  )
}

/**
 * The radius is half of the 42 by 42 size, which makes a circle; change them together.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 32 },
  button: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: colors.grey4,
  },
})
