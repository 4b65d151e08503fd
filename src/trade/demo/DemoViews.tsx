/*
 * Wraps live margin and product views one by one in the demo context, ready to be drawn without
 * the demo page or panel around them. Each wrapper passes its props through unchanged and provides
 * demoMode to everything below it, so a view finds its engine and stores through the context. The
 * wrapper doesn't touch Store.isDemo: drawing a piece neither starts nor ends demo mode for the
 * app.
 */
import { ProductInfoTab } from '@/product/info/ProductInfoTab'
import { ProductTabBody } from '@/product/tabs/ProductTabBody'
import { ProductTabHeader } from '@/product/tabs/ProductTabHeader'
import { PairTitleBar } from '@/product/title/PairTitleBar'
import { MarginHistoryDetail } from '../margin/history/MarginHistoryDetail'
import { MarginHistoryItem } from '../margin/history/MarginHistoryItem'
import { MarginHistoryList } from '../margin/history/MarginHistoryList'
import { MarginDetailSwitch } from '../margin/MarginDetailSwitch'
import { MarginPositionPanel } from '../margin/MarginPositionPanel'
import { MarginOrderForm } from '../margin/order/MarginOrderForm'
import { MarginTradeConfirm } from '../margin/order/MarginTradeConfirm'
import { MarginTradeFooter } from '../margin/order/MarginTradeFooter'
import { MarginTradeLayout } from '../margin/order/MarginTradeLayout'
import { MarginTradeSheet } from '../margin/order/MarginTradeSheet'
import { MarginPositionDetail } from '../margin/positions/MarginPositionDetail'
import { MarginPositionItem } from '../margin/positions/MarginPositionItem'
import { MarginPositionList } from '../margin/positions/MarginPositionList'
import { OrderHeader } from '../shared/sheet/OrderHeader'
import { PositionSheet } from '../sheet/positions/PositionSheet'
import { PositionTabHeader } from '../sheet/positions/PositionTabHeader'
import { SettingsBody } from '../sheet/settings/SettingsBody'
import { TradeSettingsSheet } from '../sheet/settings/TradeSettingsSheet'
import { inDemoMode } from './inDemoMode'

// The pieces of the demo screens, for drawing one by itself. The demo page and panel don't need this file: the live
// views inside them are in demo mode already. It imports every sheet, so keep it out of the first script.

export const DemoProductHeader = inDemoMode(({ goBack }: { goBack: () => void }) => (
  <PairTitleBar kind="margin" goBack={goBack} />
))
/**
 * These wrappers must be made once, at module level. Calling inDemoMode during a render would give
 * a new component type each time, and React would remount the view and drop its state.
 */
export const DemoProductTabHeader = inDemoMode(ProductTabHeader)
export const DemoProductTabBody = inDemoMode(ProductTabBody)
export const DemoProductInfo = inDemoMode(ProductInfoTab)

export const DemoMarginTradeSheet = inDemoMode(MarginTradeSheet)
export const DemoMarginTradeForm = inDemoMode(MarginTradeLayout)
/**
 * Fixes the kind to margin, so the caller gives only the pair. No onDrawerOpen is passed, unlike
 * in the header of the binary sheet.
 */
export const DemoMarginTradeHeader = inDemoMode(({ pair }: { pair: string }) => (
  <OrderHeader kind="margin" pair={pair} />
))
export const DemoMarginTradeMain = inDemoMode(MarginOrderForm)
export const DemoMarginTradeFooter = inDemoMode(MarginTradeFooter)
export const DemoMarginTradeConfirm = inDemoMode(MarginTradeConfirm)
export const DemoTradeSettingsSheet = inDemoMode(TradeSettingsSheet)
export const DemoMarginSettings = inDemoMode(SettingsBody)

/**
 * The context reaches through nested views, so whatever a list draws below it is in demo mode too.
 * A row needs its own wrapper only when it is drawn outside such a parent.
 */
export const DemoPositionSheet = inDemoMode(PositionSheet)
export const DemoPositionTabHeader = inDemoMode(PositionTabHeader)
export const DemoMarginPositionPanel = inDemoMode(MarginPositionPanel)
export const DemoMarginDetailSwitch = inDemoMode(MarginDetailSwitch)
export const DemoMarginPositionList = inDemoMode(MarginPositionList)
export const DemoMarginPositionRow = inDemoMode(MarginPositionItem)
export const DemoMarginPositionDetail = inDemoMode(MarginPositionDetail)
export const DemoMarginHistoryList = inDemoMode(MarginHistoryList)
export const DemoMarginHistoryRow = inDemoMode(MarginHistoryItem)
export const DemoMarginHistoryDetail = inDemoMode(MarginHistoryDetail)
