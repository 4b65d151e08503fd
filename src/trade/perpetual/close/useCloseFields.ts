/*
 * Keeps the price and the amount of a close in step with what is typed and with the position
 * itself. Handlers pass typed text through fieldText and store the result in the deal twice, as a
 * value and as the field's text. While the page is mounted, two reactions lower an amount that has
 * become too large and hide the keypad in the background.
 */
import { reaction } from 'mobx'
import { useLayoutEffect } from 'react'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { Panel } from '../../sheet/panels/Panel'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { fieldText } from '../fields/fieldText'
import { startTyping } from '../fields/startTyping'
import { setCloseAmount } from './setCloseAmount'

const { EDIT_TYPES, ORDER_TYPES } = PERPETURL

/** The price and the amount of a close. */
export function useCloseFields(deal: Deal) {
  useLayoutEffect(() => {
    setCloseAmount(deal, deal.amount)
    // The position may shrink while the page is open.
    const stopRange = reaction(
      () => deal.rangeAmount.max,
      (max) => {
        // The deal can return to position mode while this reaction still runs, and its amount is
        // then none of this page's business. In close mode, an amount of 5 becomes 3 when the
        // maximum falls to 3, while an amount of 2 stays.
        if (deal.editMode !== PERPETURL.EDIT_MODE_TYPES.CLOSE || deal.amount <= max) return
        setCloseAmount(deal, max)
        // The dialog asks about an amount that lies under it.
        SheetPosition.closePerpetualRevokePositionDialog()
      },
    )
    const stopAppState = reaction(
      () => Store.appState,
      (state) => state === 'background' && Panel.setKeypadIsVisible(false),
    )
    return () => {
      stopRange()
      stopAppState()
    }
  }, [deal])

  // Any order type other than the limit close counts as market.
  return {
    isMarketPrice: deal.orderType !== ORDER_TYPES.LIEMIT_CLOSE,
    handleOrderType: (isMarket: boolean) =>
      deal.setOrderType(isMarket ? ORDER_TYPES.MARKET_CLOSE : ORDER_TYPES.LIEMIT_CLOSE),
    // Text that fieldText turns down changes nothing, so the field keeps its last accepted text.
    handlePriceChange(typed: string) {
      const digits = deal.precisionDealDetailCloseLimitPrice
      const price = fieldText(typed, { digits, range: deal.rangePrice, step: deal.minChangePriceNum })
      if (price === undefined) return
      deal.setLimitPrice(cutPadded(decimalOf(price), digits))
      deal.setInput({ price })
    },
    // Unlike the price, the amount is not held to a step here; handleSubmit settles the sendable
    // amount later.
    handleAmountChange(typed: string) {
      const amount = fieldText(typed, {
        digits: deal.precisionDealDetailCloseAmount,
        range: deal.rangeAmount,
      })
      if (amount === undefined) return
      deal.setAmount(decimalOf(amount).toNumber())
      deal.setInput({ amount })
    },
    handleAmountInputFocus() {
      startTyping(deal, EDIT_TYPES.AMOUNT)
      // A digit typed after "0.000" would be cut off.
      if (!deal.amount) deal.setInput({ amount: '' })
    },
  }
}
