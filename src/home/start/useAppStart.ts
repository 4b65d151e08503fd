import { useEffect } from 'react'
import { Platform } from 'react-native'
import { Biometrics } from '@/auth/Biometrics'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { logEvent } from '@/core/device/logEvent'
import { fcmInit } from '@/core/device/pushNotifications'
import { Lang } from '@/core/language/Lang'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'
import { Panel } from '@/trade/sheet/panels/Panel'
import { DemoSheetPosition, SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { preloadFeeds } from './preloadFeeds'

const longestLoading = 12000
let isStarted = false

function startOnce() {
  if (isStarted) return
  isStarted = true
  fcmInit()
  RemoteConfig.fetchSetting()
  QuoteSubscription.subscribeSpotPerp()
}

function forgetKeyboard() {
  if (PageView.page !== 'homeTab' || Panel.keyboard) return
  const sheet = Store.isDemo ? DemoSheetPosition : SheetPosition
  sheet.setIsKeyBoardShow(false)
}

function prepareHome() {
  logEvent('homeTab')
  // Setting the language is what loads the banners and notices.
  Lang.setLanguage(Lang.getLang(Lang.language))
  Biometrics.initial().catch(() => {})
  if (Platform.OS === 'ios') forgetKeyboard()
  preloadFeeds()
}

/** The home tab's start-up work: the other engines start once the first has its quotes or has timed out. */
export function useAppStart(isLoading: boolean) {
  useOfflineNotice()
  useEffect(() => {
    // The market list may have started loading since this render.
    if (isLoading || Store.loading) return
    // With this page name the loading overlay covers the home tab too.
    if (PageView.page === 'homeTab') PageView.setPage('systemBar')
    startOnce()
  }, [isLoading])

  useEffect(() => {
    prepareHome()
    const timer = setTimeout(() => Store.setLoading(false), longestLoading)
    return () => clearTimeout(timer)
  }, [])
}
