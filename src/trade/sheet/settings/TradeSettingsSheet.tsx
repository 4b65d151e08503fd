/*
 * Shows the settings page that belongs to the open order form, under a header whose title and
 * close button both lead back to the form. The page comes from the live or demo table by that
 * mode's tab index, and the user from the launcher. `WhenKnown` holds the body back until the
 * user's settings are loaded, so its draft starts from real values.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { useTradeMode } from '../../shared/TradeMode'
import { BinaryPanel } from '../panels/BinaryPanel'
import { PerpetualPanel } from '../panels/PerpetualPanel'
import { SpotPanel } from '../panels/SpotPanel'
import { TicketPanel } from '../panels/TicketPanel'
import { DemoSheetSettings } from '../stores/DemoSheetSettings'
import { SheetSettings } from '../stores/SheetSettings'
import { SettingsBody } from './SettingsBody'
import { demoSettingPages, settingPages } from './settingPages'

/**
 * `page` is undefined for an index without an entry and `user` is undefined when signed out. In
 * both cases only the header is drawn.
 */
function useTradeSettings() {
  const { Panel, MarginPanel, isDemo } = useTradeMode()
  return {
    page: isDemo ? demoSettingPages[DemoSheetSettings.tabIndex] : settingPages[SheetSettings.tabIndex],
    user: Store.login ? Core.Launcher.user.user : undefined,
    panel: Panel,
    handleClose() {
      SheetSettings.setIsVisible(false)
      // All four forms are sent back to trading, whichever one is on screen. The margin form is
      // the one of the current mode.
      for (const product of [MarginPanel, BinaryPanel, SpotPanel, PerpetualPanel])
        product.setPanelFunction(TicketPanel.PANEL_TRADE)
    },
  }
}

/** What an order sheet shows in place of its form while the settings are open. */
export const TradeSettingsSheet = observer(() => {
  const { t } = useTranslation()
  const { page, user, panel, handleClose } = useTradeSettings()
  // `linkText` as the key mounts a new body for another page: the old one saves its draft as it
  // unmounts, and the new one starts with its own.
  return (
    <>
      <SheetHeader onClose={handleClose}>
        <TouchableOpacity hitSlop={touchHeight(20)} onPress={handleClose}>
          <Text style={styles.title}>{t('tradeSheet.perpetual.tradeSettings')}</Text>
        </TouchableOpacity>
      </SheetHeader>
      {page && user && (
        <WhenKnown loader={user.settings}>
          <SettingsBody key={page.linkText} page={page} user={user} panel={panel} />
        </WhenKnown>
      )}
    </>
  )
})

const styles = StyleSheet.create({ title: { fontSize: 16, fontWeight: '600' } })
