import i18next from 'i18next'
import { Platform } from 'react-native'
import { buildConfig } from '@/platform/buildConfig'
import { Brand } from './Brand'
import { Core } from './Core'
import { PopUpStore } from './PopUpStore'
import { isOlder } from './texts/isOlder'
import { toastMsgShow } from './toasts/toastMsgShow'
import { toastWithIcon } from './toasts/toastWithIcon'
import { tradeStores } from './tradeStores'

const lockTime = Platform.OS === 'ios' ? 3500 : 6500
/** The edition with versions of its own. */
const ownVersionEdition = 'ME'

const announcedVersion = () => {
  if (Platform.OS === 'ios') return Brand.iosVersion
  return buildConfig.APP_TYPE === ownVersionEdition ? Brand.androidVersionMe : Brand.androidVersion
}

const optionsOf = (isSecond: boolean) => ({
  cfd: !isSecond,
  spot: isSecond,
  perpetual: isSecond,
  isNoCfd: isSecond,
  perpetualMssagerDomainList: [buildConfig.PERPETUAL_MSSAGER_DOMAIN],
  isPerpetualPanel: () => tradeStores.isPerpetual,
  toastMsgShow,
  toastWithIcon,
  t: i18next.t,
})

let isSwitchTabLocked = true

/** Asks the launcher for its two starts: one when the app opens, one when its first screen stands. */
export const QuoteSubscription = {
  subscribeMargin() {
    Core.Launcher.start(optionsOf(false))
  },

  async subscribeSpotPerp() {
    await Core.Launcher.optionStart(optionsOf(true))
    try {
      if (isOlder(buildConfig.APP_VERSION, announcedVersion())) PopUpStore.setIsOpen(true)
      setTimeout(() => QuoteSubscription.setIsLockSwitchTab(false), lockTime)
    } catch {
      // Nobody has announced a version that could be compared.
    }
  },

  getIsLockSwitchTab: () => isSwitchTabLocked,

  /** While locked, the tabs don't switch. */
  setIsLockSwitchTab(isLocked: boolean) {
    isSwitchTabLocked = isLocked
  },
}
