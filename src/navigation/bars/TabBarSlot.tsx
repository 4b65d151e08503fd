import { observer } from 'mobx-react-lite'
import { useContext, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Boundary } from '@/components/boundary/Boundary'
import { OpenerCover } from '@/components/press/OpenerCover'
import { Store } from '@/core/Store'
import { tradeStores } from '@/core/trading/tradeStores'
import { DemoTradePanel } from '@/trade/demo/DemoTradePanel'
import { TradePanel } from '@/trade/sheet/TradePanel'
import { BinaryActionBar } from '../actions/BinaryActionBar'
import { DemoMarginActionBar } from '../actions/DemoMarginActionBar'
import { MarginActionBar } from '../actions/MarginActionBar'
import { PerpetualActionBar } from '../actions/PerpetualActionBar'
import { SpotActionBar } from '../actions/SpotActionBar'
import { RouteContext } from '../route/RouteContext'
import { menu } from '../route/routeNames'
import { BottomTabBar } from './BottomTabBar'
import { DemoBottomTabBar } from './DemoBottomTabBar'
import { shownForms } from './openTrade'

const actionBars = {
  productPage: MarginActionBar,
  optionsPage: BinaryActionBar,
  spotPage: SpotActionBar,
  perpetualPage: PerpetualActionBar,
}
const demoBars = { ...actionBars, productPage: DemoMarginActionBar }

/** Where the menu's "Trade" is, under the form that it opens. */
const tradeTab = { right: 80, width: 72, height: 56 }

/**
 * The area under every screen: the main menu or a product's actions, plus the trade panel. It also publishes
 * the `current` route, so that the screens don't re-render for that.
 */
export const TabBarSlot = observer(({ current }: { current?: string }) => {
  const { route, setRoute, isPortrait, showMenu, showSubMenu } = useContext(RouteContext)
  useEffect(() => {
    if (current) setRoute(current)
  }, [current, setRoute])
  const { isDemo } = Store
  const TabBar = isDemo ? DemoBottomTabBar : BottomTabBar
  const Panel = isDemo ? DemoTradePanel : TradePanel
  const Actions = (isDemo ? demoBars : actionBars)[route as keyof typeof actionBars]
  return (
    <View style={styles.slot}>
      {showMenu && <TabBar tab={menu.indexOf(route)} />}
      <Boundary key={route} place="actionBar" isStrip>
        {isPortrait && showSubMenu && Actions && <Actions />}
      </Boundary>
      <Boundary place="tradePanel" isStrip onLeave={() => tradeStores.hidePanel()}>
        <Panel />
      </Boundary>
      {shownForms.get() > 0 && (
        <OpenerCover
          key={shownForms.get()}
          {...tradeTab}
          // What the closed form has uncovered takes every press.
          pointerEvents={tradeStores.isPanelShown ? 'auto' : 'none'}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ slot: { zIndex: 1 } })
