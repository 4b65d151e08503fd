import { Spot } from '@/market/Spot'
import { TabHeader } from './TabHeader'

const names = ['orderBook', 'trades', 'info', 'feed']

export const SpotTabHeader = () => <TabHeader names={names} store={Spot} />
