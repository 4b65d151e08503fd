/*
 * Connects the generic tab header to OptionsTabStore, which supplies the open index and its
 * setter.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { TabHeader } from '@/product/tabs/TabHeader'
import { OptionsTabStore, STATIC } from './OptionsTabStore'

const names = ['trades', 'info', 'feed']

export const OptionsTabs = observer((props: { onPress: () => void }) => {
  // Only the cleanup does anything: it returns the shared store to the trades tab when the tab bar
  // unmounts.
  useEffect(() => () => OptionsTabStore.setType(STATIC.TYPE_ORDERS), [])
  const store = { tabIndex: OptionsTabStore.type, setTabIndex: OptionsTabStore.setType }
  return <TabHeader names={names} store={store} {...props} />
})
