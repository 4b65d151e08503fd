/*
 * Stacks the header, form and footer of the order sheet. The form's key is the pair's code, so
 * another pair mounts a new form with empty state.
 */
import { observer } from 'mobx-react-lite'
import { currentTicket } from './currentTicket'
import { SpotOrderForm } from './SpotOrderForm'
import { SpotTradeFooter } from './SpotTradeFooter'
import { SpotTradeHeader } from './SpotTradeHeader'

export const SpotTradeLayout = observer(() => {
  const ticket = currentTicket()
  return (
    <>
      <SpotTradeHeader />
      {/* What was typed belongs to one pair. */}
      <SpotOrderForm key={ticket?.code} />
      <SpotTradeFooter />
    </>
  )
})
