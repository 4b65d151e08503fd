import { CommonActions } from '@react-navigation/native'
import { Asset } from 'expo-asset'
import { tabBarImages } from '@/assets/img/tabBarImages'
import { containerRef } from '../route/navigator'
import { screens } from '../screens'
import { tabsAhead } from './tabsAhead'

/** Milliseconds in which a screen shows its whole content. */
const settleTime = 300

async function render() {
  // A browser fetches each picture of the tab bar only when it first shows, which may be offline.
  Asset.loadAsync(Object.values(tabBarImages)).catch(() => {})
  await Promise.all(tabsAhead.map((tab) => screens[tab].prepare()))
  if (!containerRef.isReady() || containerRef.getCurrentRoute()?.name !== 'homeTab') return
  for (const tab of tabsAhead) containerRef.dispatch(CommonActions.preload(tab))
}

/** Renders the tabs' screens once the home screen has come to rest. */
export function renderTabs() {
  // When their code can't be loaded, the press of a tab tries again.
  setTimeout(() => render().catch(() => {}), settleTime)
}
