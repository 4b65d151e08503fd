import i18next from 'i18next'
import { Platform } from 'react-native'
import { buildConfig } from '@/platform/buildConfig'
import { edition } from '@/platform/edition'
import { Core } from '../Core'
import { Brand } from '../config/Brand'
import { PopUpStore } from '../PopUpStore'
import { isOlder } from '../texts/isOlder'
import { background } from '../timing/background'
import { acts, tellAct } from '../toasts/tellAct'
import { toastWithIcon } from '../toasts/toastWithIcon'
import { tradeStores } from '../trading/tradeStores'

const lockTime = Platform.OS === 'ios' ? 3500 : 6500

const announcedVersion = () => {
  if (Platform.OS === 'ios') return Brand.iosVersion
  return edition.hasOwnVersions ? Brand.androidVersionMe : Brand.androidVersion
}

const optionsOf = (isSecond: boolean) => ({
  cfd: !isSecond,
  spot: isSecond,
  perpetual: isSecond,
  isNoCfd: isSecond,
  perpetualMssagerDomainList: [buildConfig.PERPETUAL_MSSAGER_DOMAIN],
  isPerpetualPanel: () => tradeStores.isPerpetual,
  // For the perpetual engine, whose orders are told of by events.
  toastMsgShow: (text: string) => tellAct(acts.perpetual, text),
  toastWithIcon,
  t: i18next.t,
})

let isSwitchTabLocked = true

/** Triggers the launcher's two stages: one when the app opens, one when the first screen has rendered. */
export const QuoteSubscription = {
  subscribeMargin() {
    Core.Launcher.start(optionsOf(false))
  },

  async subscribeSpotPerp() {
    await Core.Launcher.optionStart(optionsOf(true))
    try {
      if (isOlder(buildConfig.APP_VERSION, announcedVersion())) PopUpStore.setIsOpen(true)
      background.later(() => QuoteSubscription.setIsLockSwitchTab(false), lockTime)
    } catch {
      // No valid version has been announced.
    }
  },

  getIsLockSwitchTab: () => isSwitchTabLocked,

  /** While locked, the tabs don't switch. */
  setIsLockSwitchTab(isLocked: boolean) {
    isSwitchTabLocked = isLocked
  },
}
