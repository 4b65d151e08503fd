/*
 * Shows the pair of the current ticket in the order header and follows a change of product.
 */
import { observer } from 'mobx-react-lite'
import { pairName } from '../../shared/pairName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { useTicket } from './useTicket'

export const MarginTradeHeader = observer(() => {
  const { ticket } = useTicket()
  return <OrderHeader kind="margin" pair={pairName(ticket)} />
})
