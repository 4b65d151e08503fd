import { when } from 'mobx'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { containerRef, navigator } from '@/navigation/route/navigator'
import type { ParamsOf, ScreenName } from '@/navigation/route/routeNames'
import { SheetPosition } from '@/trade/sheet/stores/SheetPosition'
import { Store } from '../Store'
import { tradeStores } from '../trading/tradeStores'

/** Closes all overlays and opens a screen with fresh state. */
async function openAnew(name: ScreenName, params?: ParamsOf<ScreenName>) {
  OptionSheet.close()
  SheetPosition.setIsShareHistoryRecord(false)
  tradeStores.hidePanel()
  await when(() => !tradeStores.isPanelShown)
  Store.setIsDemo(false)
  navigator.navigate('homeTab')
  navigator.navigate(name, params)
}

export const door = {
  navigate: navigator.navigate,
  openAnew,
  isStarted: () => containerRef.isReady() && Store.cfd && Store.spot && Store.perpetual,
  isSignedIn: () => Store.login,
}

export type JourneyDoor = typeof door

/** Lets the browser journeys go straight to a screen. Only development builds call this. */
export const openJourneyDoor = () => Object.assign(globalThis, { journeyDoor: door })
