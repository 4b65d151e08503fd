/*
 * Shows a small overlay of setting rows, whose texts are read from the stores on each render and
 * so follow a change of language, time zone or currency. The parent holds the visibility. A press
 * on a row first asks the parent to close the popover and then opens an option sheet or, for
 * support, a page.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { SettingIcons } from '@/assets/SettingIcons'
import { Overlay } from '@/components/dialogs/Overlay'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { TimeZone } from '@/core/time/TimeZone'
import { navigator } from '@/navigation/route/navigator'

type Props = {
  isVisible: boolean
  /** Also called before a row's action. */
  onBackdropPress: () => void
}

/** The app's settings, under their button. Each row shows what is chosen and opens the sheet that changes it. */
export const SettingsPopover = observer(({ isVisible, onBackdropPress }: Props) => {
  const { t } = useTranslation()
  // Only 'USD' counts as such: a missing wallet or any other value shows CNY.
  const fiat = Core.Launcher.user.wallet?.fiat === 'USD' ? 'USD' : 'CNY'
  // The constant types let each icon name index SettingIcons. The name is also the row's key, so
  // it may occur only once.
  const rows = [
    { icon: 'language', text: t(`language.${Lang.language}`), open: () => OptionSheet.open('LANGUAGE') },
    { icon: 'utc', text: TimeZone.utcOffset, open: () => OptionSheet.open('TIMEZONE') },
    { icon: 'currency', text: t(`user.currency.${fiat}`), open: () => OptionSheet.open('CRYPTO') },
    { icon: 'colorPanel', text: t('user.colorTheme'), open: () => OptionSheet.open('COLORTHEME') },
    { icon: 'support', text: t('home.button.support'), open: () => navigator.navigate('supportPage') },
  ] as const
  return (
    <Overlay
      isVisible={isVisible}
      animationType="none"
      overlayStyle={styles.popover}
      onBackdropPress={onBackdropPress}
    >
      {rows.map(({ icon, text, open }) => (
        <TouchableOpacity
          key={icon}
          style={styles.row}
          accessibilityLabel={text}
          onPress={() => {
            // Visibility belongs to the parent, so without this call isVisible would stay true
            // while the row's sheet opens.
            onBackdropPress()
            open()
          }}
        >
          <SvgXml xml={SettingIcons[icon]} width={18} color={colors.grey5} />
          <Text style={styles.text}>{text}</Text>
        </TouchableOpacity>
      ))}
    </Overlay>
  )
})

const { colors, guide } = appTheme
/**
 * The popover is anchored at the right and has only a minimum width, so a long text widens it to
 * the left. Five rows of 44 with 6 of padding above and below make it 232 high.
 */
const styles = StyleSheet.create({
  popover: {
    position: 'absolute',
    top: Screen.h(71),
    right: 12,
    minWidth: 160,
    paddingVertical: 6,
    borderRadius: 8,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 44, paddingHorizontal: 16 },
  text: { fontSize: guide.fontSize.S, color: colors.grey8 },
})
