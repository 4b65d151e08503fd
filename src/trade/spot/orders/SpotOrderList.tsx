import { observer } from 'mobx-react-lite'
import { Core } from '@/core/Core'
import { TradeList } from '../../shared/cards/TradeList'
import { useQuoteRows } from '../useQuoteRows'
import { SpotOrderRow } from './SpotOrderRow'

/** The open orders. The panel keeps them fresh. */
export const SpotOrderList = observer(() => {
  const { order } = Core.Launcher.spot
  const { data, isLoaded, hasFailed } = order
  useQuoteRows('spot_order')
  const store = { list: data, isLoaded, hasFailed, refresh: () => order.load() }
  return <TradeList store={store} Row={SpotOrderRow} keyOf={({ id }) => String(id)} empty="noOrder" />
})
