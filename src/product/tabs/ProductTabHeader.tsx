/*
 * Shows the margin page's tab bar and keeps the index within its tabs.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect } from 'react'
import { Tab } from '../Tab'
import { TabHeader } from './TabHeader'
import { useMarginTabs } from './useMarginTabs'

export const ProductTabHeader = observer((props: { onPress: () => void }) => {
  const { isCrypto, names } = useMarginTabs()
  useLayoutEffect(() => Tab.setTabIndex(0), [])
  // Without tradeData the list shrinks from three names to two, and index 2 would point past its
  // end. A layout effect corrects that before painting.
  useLayoutEffect(() => {
    if (!isCrypto) Tab.setTabIndex(0)
  }, [isCrypto])
  return <TabHeader names={names} store={Tab} {...props} />
})
