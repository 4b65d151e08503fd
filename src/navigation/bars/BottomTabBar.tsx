/*
 * The live tab bar, pinned while the live trade panel is visible.
 */
import { observer } from 'mobx-react-lite'
import { Platform } from 'react-native'
import { haptics } from '@/platform/haptics'
import { Panel } from '@/trade/sheet/panels/Panel'
import { openTrade } from './openTrade'
import { TabBar } from './TabBar'

/**
 * Elsewhere than on iOS a touch gets no handler and so no vibration.
 */
const vibrate = Platform.OS === 'ios' ? haptics.tap : undefined

export const BottomTabBar = observer(({ tab }: { tab?: number }) => (
  <TabBar tab={tab} isPinned={Panel.visible} onTrade={openTrade} onTouch={vibrate} />
))
