/*
 * Shows the bottom sheet of one personal setting. The type picks the title and height from
 * `sheets` and the rows from `settingData`, except for renaming a passkey, which has a form of its
 * own. Visibility and closing go through the shared OptionSheet store.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Platform } from 'react-native'
import { Screen } from '@/core/theme/Screen'
import { Options } from '../lists/Options'
import { OptionsColorTheme } from '../lists/OptionsColorTheme'
import { BottomSheet } from '../sheets/BottomSheet'
import { OptionSheet, type OptionType } from './OptionSheet'
import { PasskeyRenameOptions } from './PasskeyRenameOptions'
import { settingData } from './settingData'

const { screenHeight } = Screen
/**
 * On a screen 800 high the sheet is 480 and its list 430, which leaves 50 for the title.
 */
const zonesHeight = 0.6 * screenHeight
const titleHeight = 50
/**
 * Decides how much the colour theme sheet leaves free of the screen's height: 115 with a notch,
 * otherwise 30.
 */
const hasNotch = Platform.OS === 'ios' && screenHeight !== 667 && screenHeight !== 736

const sheets: Record<OptionType, { title: string; height: number }> = {
  LANGUAGE: { title: 'bottomSheet.langTitle', height: 240 },
  CRYPTO: { title: 'bottomSheet.cryptoTitle', height: 180 },
  TIMEZONE: { title: 'bottomSheet.timezoneTitle', height: zonesHeight },
  COLORTHEME: { title: 'bottomSheet.colorThemeTitle', height: screenHeight - (hasNotch ? 115 : 30) },
  PROFILE: { title: 'bottomSheet.profileTitle', height: 180 },
  PASSKEYEDIT: { title: 'bottomSheet.passkeyEditTitle', height: 230 },
}

/** The sheet of one personal setting. */
export const SettingSheet = observer(({ type }: { type: OptionType }) => {
  const { t } = useTranslation()
  const { title, height } = sheets[type]
  const content = () => {
    // Must come first, because `settingData` has no entry for this type.
    if (type === 'PASSKEYEDIT') return <PasskeyRenameOptions />
    // Built anew on each render, so the marked row follows the current setting.
    const data = settingData[type](t)
    if (type === 'COLORTHEME') return <OptionsColorTheme data={data} />
    return <Options data={data} style={type === 'TIMEZONE' && { height: zonesHeight - titleHeight }} />
  }
  return (
    <BottomSheet
      title={t(title)}
      isVisible={OptionSheet.visible}
      close={OptionSheet.close}
      makeVisible={type !== 'PROFILE'}
      isCameraOption={type === 'PROFILE'}
      style={{ height }}
    >
      {content()}
    </BottomSheet>
  )
})
