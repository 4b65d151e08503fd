import { useEffect, useRef } from 'react'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { RouteParams } from '@/navigation/route/RouteParams'
import { leavePage } from '@/product/frame/leavePage'
import { pageHolds } from '@/product/frame/pageHolds'
import { useProductFocus } from '@/product/frame/useProductFocus'
import { keepGameAlive } from './keepGameAlive'

export function useOptionsPage(params?: RouteParams['optionsPage']) {
  const { user } = Core.Launcher.user
  const hasResultDialog = Store.login && !!user?.gameBill

  useProductFocus('binary', params, { staysCovered: true })
  useWhileShown(() => pageHolds.margin.stream.hold())
  useOfflineNotice()
  useEffect(keepGameAlive, [])

  // A pick in the drawer replaces the parameters, but not the market tab that the user came from.
  const backTab = useRef<number>(undefined)
  useEffect(() => {
    backTab.current = params?.backTab ?? backTab.current
  }, [params])

  return {
    hasResultDialog,
    /** A new key resets the page to the line chart and the trades tab. */
    contentKey: JSON.stringify([params, Store.login, hasResultDialog]),
    handleBack: () => leavePage(backTab.current),
  }
}
