import { observer } from 'mobx-react-lite'
import { pairName } from '../../shared/displayName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { currentTicket } from './currentTicket'
import { SpotOrderForm } from './SpotOrderForm'
import { SpotTradeFooter } from './SpotTradeFooter'

export const SpotTradeLayout = observer(() => {
  const ticket = currentTicket()
  return (
    <>
      <OrderHeader kind="spot" pair={pairName(ticket)} />
      {/* What was typed belongs to one pair. */}
      <SpotOrderForm key={ticket?.code} />
      <SpotTradeFooter />
    </>
  )
})
