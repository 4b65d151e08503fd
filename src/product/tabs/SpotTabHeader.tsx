/*
 * Shows the spot page's tab bar over the index in Spot.
 */
import { Spot } from '@/market/Spot'
import { TabHeader } from './TabHeader'

/**
 * The order has to agree with Spot.TAB.
 */
const names = ['orderBook', 'trades', 'info', 'feed']

export const SpotTabHeader = (props: { onPress: () => void }) => (
  <TabHeader names={names} store={Spot} {...props} />
)
