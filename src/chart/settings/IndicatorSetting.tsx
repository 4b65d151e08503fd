/*
 * Switches one sheet between the list of indicators and the form of a chosen one. The choice is
 * local state, while the store decides whether the sheet is open. Closing the sheet from a form
 * leads back to the list, and closing it from the list hides it. The height follows what is shown,
 * plus what the keyboard and device need, and stops at the screen's height.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, ScrollView } from 'react-native'
import { Option } from '@/components/lists/Option'
import { Screen } from '@/core/theme/Screen'
import { device } from '@/platform/device'
import { onKeyboardChange } from '@/platform/keyboard'
import { IndicatorForm } from './forms/IndicatorForm'
import type { IndicatorKey } from './indicators'
import { SettingsSheet } from './SettingsSheet'
import { chartSettings } from './TradingviewStore'

const listHeight = 605
const formHeights: Record<IndicatorKey, number> = {
  MA: 330,
  EMA: 330,
  BOLL: 380,
  SAR: 330,
  VOL: 180,
  MACD: 380,
  KDJ: 280,
  RSI: 280,
  OBV: 180,
  WR: 180,
  StochRSI: 330,
}

/**
 * The extra height that a sheet needs: iOS makes no room for its keyboard, and vivo phones cut off the
 * bottom.
 */
function useExtraHeight() {
  const [keyboard, setKeyboard] = useState(0)
  const isIos = Platform.OS === 'ios'
  // What the subscription returns becomes the effect's cleanup, and other platforms subscribe to
  // nothing.
  useEffect(() => (isIos ? onKeyboardChange(setKeyboard) : undefined), [isIos])
  // The status bar counts only while the keyboard is up: on iOS a keyboard of 300 and a status bar
  // of 20 give 330, and no keyboard gives 10.
  return (
    (keyboard && keyboard + Screen.statusBarHeight) +
    (isIos ? 10 : 0) +
    (/vivo/i.test(device.name()) ? 25 : 0)
  )
}

/** The sheet with the list of indicators, and the form of the one chosen there. */
export const IndicatorSetting = observer(() => {
  const { t } = useTranslation()
  const settings = chartSettings()
  const isOpen = settings.isShowSetting()
  const [form, setForm] = useState<IndicatorKey>()
  const extraHeight = useExtraHeight()
  // Confirming a form hides the sheet without passing through onClose. Dropping the form here
  // makes the next opening start with the list.
  if (form && !isOpen) setForm(undefined)

  return (
    <SettingsSheet
      id="tradingView.settingSheet"
      title={`${form ?? t('tradingview.indicator')} ${t('tradingview.setting')}`}
      height={Math.min((form ? formHeights[form] : listHeight) + extraHeight, Screen.screenHeight)}
      isOpen={isOpen}
      onClose={() => (form ? setForm(undefined) : settings.toggleShowSetting(false))}
    >
      {form ? (
        <IndicatorForm indicator={form} indicators={settings.getIndicators()} />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false}>
          {settings.indiCatorList.map((key) => (
            <Option key={key} text={key} onPress={() => setForm(key)} />
          ))}
        </ScrollView>
      )}
    </SettingsSheet>
  )
})
