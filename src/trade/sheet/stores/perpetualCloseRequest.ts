import { cutPadded } from '@/core/numbers/cut'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PERPETUAL } from '@/models/perpetual/PERPETUAL'

/** The request for the close that the close page has prepared in the order model of the current contract. */
export function perpetualCloseRequest({ code, deal: deals }: PERPETUAL, positionId: string) {
  const deal = deals[code]
  const isLimit = deal?.orderType === PERPETURL.ORDER_TYPES.LIEMIT_CLOSE
  return {
    brand: deal?.brand ?? '',
    positionId,
    symbol: code.toLowerCase(),
    orderQty: cutPadded(deal?.calcOrderQty, deal?.precisionDealDetailCloseOrderQty),
    ...(isLimit && { price: deal.limitPrice }),
    // As the server gave it, a text.
    side: deal?.position.side ?? '',
    type: deal?.orderType ?? PERPETURL.ORDER_TYPES.NONE,
  }
}
