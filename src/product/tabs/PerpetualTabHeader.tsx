/*
 * Shows the perpetual page's tab bar over the index in Perpetual.
 */
import { useEffect } from 'react'
import { Perpetual } from '@/market/Perpetual'
import { TabHeader } from './TabHeader'

/**
 * A tab is chosen by its place here, so the order has to agree with Perpetual.TAB.
 */
const names = ['orderBook', 'trades', 'info', 'tradeData', 'feed']

export function PerpetualTabHeader(props: { onPress: () => void }) {
  // The store outlives the page, so the index is put back on unmount.
  useEffect(() => () => Perpetual.setTabIndex(Perpetual.TAB.ORDER_BOOK), [])
  return <TabHeader names={names} store={Perpetual} {...props} />
}
