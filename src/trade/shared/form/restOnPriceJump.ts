import { reaction } from 'mobx'
import { figureJumps } from '@/components/press/figureJumps'
import { hasJumped } from '@/core/numbers/hasJumped'
import { decimalOf, type Figure } from '@/core/numbers/math'

type Quoted = { code: string; price: Figure; priceDigit: number }

/** Whether the price has moved on by more than the usual, and by more than its smallest step. */
const isJump = (from: Quoted, to: Quoted) =>
  from.code === to.code &&
  hasJumped(from.price, to.price) &&
  decimalOf(to.price).minus(decimalOf(from.price)).abs().shiftedBy(to.priceDigit).gt(1)

/**
 * A market order costs or brings something else after a jump of the price, and the finger may be on its way to Buy: the
 * buttons rest until that has been read. `read` returns the product while its form holds a market order.
 */
export const restOnPriceJump = (read: () => Quoted | undefined) =>
  reaction(
    () => {
      const quoted = read()
      return quoted && { code: quoted.code, price: quoted.price, priceDigit: quoted.priceDigit }
    },
    (now, before) => {
      if (now && before && isJump(before, now)) figureJumps.add()
    },
  )
