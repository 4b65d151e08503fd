import { when } from 'mobx'
import { useEffect } from 'react'
import { fcmInit } from '@/core/pushNotifications'
import { QuoteSubscription } from '@/core/QuoteSubscription'
import { RemoteConfig } from '@/core/RemoteConfig'
import { Store } from '@/core/Store'

const longestLoading = 12000
let isStarted = false

/** The home tab's part of the start: the other engines follow once the first has its quotes, or has taken too long. */
export function useAppStart() {
  useEffect(() => {
    QuoteSubscription.setIsLockSwitchTab(true)
    const end = when(
      () => !Store.loading,
      () => {
        if (isStarted) return
        isStarted = true
        fcmInit()
        RemoteConfig.fetchSetting()
        QuoteSubscription.subscribeSpotPerp()
      },
    )
    const timer = setTimeout(() => {
      Store.setLoading(false)
      QuoteSubscription.setIsLockSwitchTab(false)
    }, longestLoading)
    return () => {
      end()
      clearTimeout(timer)
    }
  }, [])
}
