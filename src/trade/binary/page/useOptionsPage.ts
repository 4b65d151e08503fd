import { useEffect, useRef } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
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
  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
    return keepGameAlive()
  }, [])

  // A pick in the drawer replaces the parameters, but not the market tab that the user came from.
  const backTab = useRef<number>(undefined)
  useEffect(() => {
    backTab.current = params?.backTab ?? backTab.current
  }, [params])

  return {
    hasResultDialog,
    /** With each new value the page starts again on the line and the trades. */
    contentKey: JSON.stringify([params, Store.login, hasResultDialog]),
    handleBack: () => leavePage(backTab.current),
  }
}
