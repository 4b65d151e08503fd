import { sendMoney } from '@/core/net/sendMoney'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { expectOrder } from '@/models/perpetual/engine/expectOrder'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'

const { LONG, SHORT } = PERPETURL.SIDE_TYPES

/** Sends the order with its take-profit and stop-loss. An accepted one empties the amount, and with it the legs. */
export async function placeOrder(deal: Deal) {
  const side = isLong(deal.side) ? SHORT : LONG
  const attached = SheetPerpetual.getPlacePlanOrders({ side, symbol: deal.code.toLowerCase() })
  const reload = () => getPerp().updateOrderPosition()
  const handleAccepted = expectOrder(getPerp(), deal.code)
  const { status } = await sendMoney(() => deal.setOrder(attached), { reload })
  if (status === 'done') handleAccepted()
  return status
}
