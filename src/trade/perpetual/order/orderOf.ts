import { PERPETURL } from '@/core/trading/PERPETURL'
import { expectOrder } from '@/models/perpetual/engine/expectOrder'
import type { Order } from '../../shared/sendOrder'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { getPerp } from '../getPerp'
import { isLong } from '../isLong'
import type { OrderEntry } from './OrderEntry'

const { EDIT_MODE_TYPES, SIDE_TYPES } = PERPETURL

/** The order with its take-profit and stop-loss. Accepted, the form empties itself, and an event tells the user. */
export function orderOf(entry: OrderEntry, log?: Order['log']): Order<void> {
  const { deal, isMarket, price } = entry
  const side = isLong(deal.side) ? SIDE_TYPES.SHORT : SIDE_TYPES.LONG
  const expect = expectOrder(getPerp(), deal.code)
  const attached = SheetPerpetual.getPlacePlanOrders({ side, symbol: deal.code.toLowerCase() })
  return {
    price,
    amount: deal.amount,
    isPriceOld: isMarket && !getPerp().hasLivePrices,
    send: () => deal.setOrder(attached),
    follow: expect,
    reload: () => getPerp().updateOrderPosition(),
    log(isAccepted) {
      getPerp().noteOrder(isAccepted)
      log?.(isAccepted)
    },
    empty() {
      // By now the contract's form may be closing a position.
      if (deal.editMode === EDIT_MODE_TYPES.OPEN) entry.typeAmount('')
    },
  }
}
