/*
 * Stacks the parts of the margin order sheet, which share the current ticket. Keying the form by
 * product code remounts it for another product, but not for a new ticket of the same one.
 */
import { observer } from 'mobx-react-lite'
import { MarginOrderForm } from './MarginOrderForm'
import { MarginTradeFooter } from './MarginTradeFooter'
import { MarginTradeHeader } from './MarginTradeHeader'
import { OrderLeverageSheet } from './OrderLeverageSheet'
import { useTicket } from './useTicket'

export const MarginTradeLayout = observer(() => {
  const { ticket } = useTicket()
  return (
    <>
      <MarginTradeHeader />
      {/* What was typed belongs to one product. */}
      <MarginOrderForm key={ticket?.code} />
      <MarginTradeFooter />
      <OrderLeverageSheet />
    </>
  )
})
