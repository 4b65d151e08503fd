import { observer } from 'mobx-react-lite'
import { TradeList } from '../../shared/cards/TradeList'
import { SpotOrderRow } from './SpotOrderRow'
import { useOrder } from './useOrder'

/** The open orders. The panel keeps them fresh. */
export const SpotOrderList = observer(() => {
  const store = useOrder()
  return <TradeList store={store} Row={SpotOrderRow} keyOf={({ id }) => String(id)} empty="noOrder" />
})
