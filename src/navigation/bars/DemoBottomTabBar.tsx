/*
 * The demo tab bar, which follows DemoPanel, opens the demo trade and has no vibration.
 */
import { observer } from 'mobx-react-lite'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { openDemoTrade } from './openTrade'
import { TabBar } from './TabBar'

export const DemoBottomTabBar = observer(({ tab }: { tab?: number }) => (
  <TabBar tab={tab} isPinned={DemoPanel.visible} onTrade={openDemoTrade} />
))
