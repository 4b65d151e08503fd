import { type Figure, math } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { floatByMinDigit } from './cutting'
import type { Modal } from './Modal'

/** The amount that a total buys, at the ticket's price. */
export function amountFor(ticket: Modal, total: Figure): string | 0 {
  const price = Number(ticket.showPrice)
  return price > 0 ? floatByMinDigit(new math(total ?? 0).div(price), ticket.volumeMinDigit) : 0
}

export function totalFor(ticket: Modal, amount: Figure): string | 0 {
  return floatByMinDigit(new math(ticket.showPrice ?? 0).times(amount ?? 0), ticket.currencyDigit)
}

/**
 * The lowest and highest value of each field. Without a known balance, as a guest's, the figures go up to a fixed total.
 */
export function rangeOf(ticket: Modal) {
  const price = new math(ticket.price ?? 0)
  const shown = Number(ticket.showPrice)
  const guestAmount = shown > 0 ? ticket.TOTAL_MAX / shown : 0
  const isLimited = Store.login && ticket.isMoneyKnown
  return {
    priceMin: price.times(0.9).toNumber(),
    priceMax: price.times(1.1).toNumber(),
    amountMin: 0,
    amountMax: isLimited ? Number(ticket.calcMaxAmount) : guestAmount,
    totalMin: 0,
    totalMax: isLimited ? Number(ticket.calcMaxTotal) : ticket.TOTAL_MAX,
  }
}

/** What the slider needs to know about the active field. */
export function sliderOptionsOf(ticket: Modal) {
  const { priceMin, priceMax, amountMin, amountMax, totalMin, totalMax } = ticket.range
  const fields = [
    [priceMin, priceMax, ticket.targetPrice, ticket.pricePrecision],
    [amountMin, amountMax, ticket.amount, ticket.amountPrecision],
    [totalMin, totalMax, ticket.total, ticket.totalPrecision],
  ]
  const [minimum, maximum, value, step] = fields[ticket.activeType] ?? []
  const toDigits = (figure: Figure) =>
    figure === undefined ? undefined : Number(floatByMinDigit(figure, ticket.digit))
  const [minimumValue, maximumValue] = [toDigits(minimum), toDigits(maximum)]
  const isEmpty = !((maximumValue ?? 0) > (minimumValue ?? 0))
  return {
    minimumValue,
    maximumValue,
    value: toDigits(value),
    step,
    disabled: (Store.login && ticket.isBalanceZero) || isEmpty,
  }
}
