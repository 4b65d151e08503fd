import { observer } from 'mobx-react-lite'
import { pairName } from '../../shared/displayName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { MarginOrderForm } from './MarginOrderForm'
import { MarginTradeFooter } from './MarginTradeFooter'
import { OrderLeverageSheet } from './OrderLeverageSheet'
import { useTicket } from './useTicket'

export const MarginTradeLayout = observer(() => {
  const { ticket } = useTicket()
  return (
    <>
      <OrderHeader kind="margin" pair={pairName(ticket)} />
      {/* What was typed belongs to one product. */}
      <MarginOrderForm key={ticket?.code} />
      <MarginTradeFooter />
      <OrderLeverageSheet />
    </>
  )
})
