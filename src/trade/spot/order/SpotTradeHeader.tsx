/*
 * Shows the order header with the name of the pair that the sheet is on.
 */
import { observer } from 'mobx-react-lite'
import { pairName } from '../../shared/pairName'
import { OrderHeader } from '../../shared/sheet/OrderHeader'
import { currentTicket } from './currentTicket'

export const SpotTradeHeader = observer(() => <OrderHeader kind="spot" pair={pairName(currentTicket())} />)
