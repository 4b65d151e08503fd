import { cutPadded } from '@/core/numbers/cut'
import type { Figure } from '@/core/numbers/math'
import { getMaxPrecisionRange } from '@/core/numbers/steps'
import { balanceOf } from '../account'
import type { Modal } from './Modal'
import { getIntegerPrecisionList, getMaxPrecision, stepsFrom } from './stepLists'

// The steps that suit a ticket's price and balances. Every list of steps begins with the coarsest.

function wholeAmounts(ticket: Modal): string[] {
  const isWhole = !ticket.volumeMin.includes('.')
  return getIntegerPrecisionList(ticket.calcMaxAmount, isWhole ? ticket.volumeMin : '')
}

const finestAmount = (ticket: Modal) => ticket.amountDigitPrecisionList.at(-1) ?? wholeAmounts(ticket).at(-1)

const finestTotal = (ticket: Modal) =>
  ticket.totalDigitPrecisionList.at(-1) ?? getIntegerPrecisionList(ticket.calcMaxTotal).at(-1)

/** The balances of both coins, and the steps that fit their size. */
export function balancesWithSteps(ticket: Modal) {
  const [currency = 0, crypto = 0] = [balanceOf(ticket.currency), balanceOf(ticket.crypto)]
  return {
    currency,
    crypto,
    currencyMaxPrecision: getMaxPrecision(currency, finestTotal(ticket)),
    cryptoMaxPrecision: getMaxPrecision(crypto, finestAmount(ticket)),
  }
}

export function coarsestPrice({ price, priceDigitPrecisionList }: Modal) {
  return getMaxPrecision(price, priceDigitPrecisionList.at(-1) ?? getIntegerPrecisionList(price).at(-1))
}

export const coarsestAmount = (ticket: Modal) => getMaxPrecision(ticket.calcMaxAmount, finestAmount(ticket))

export const coarsestTotal = (ticket: Modal) => getMaxPrecision(ticket.calcMaxTotal, finestTotal(ticket))

export function priceList(ticket: Modal): string[] {
  const list = [...getIntegerPrecisionList(ticket.price), ...ticket.priceDigitPrecisionList]
  return stepsFrom(list, ticket.priceMaxPrecision)
}

export function amountList(ticket: Modal): string[] {
  const list = [...wholeAmounts(ticket), ...ticket.amountDigitPrecisionList]
  return ticket.isBuy ? list : stepsFrom(list, ticket.moneies.cryptoMaxPrecision)
}

export function totalList(ticket: Modal): string[] {
  const list = [...getIntegerPrecisionList(ticket.calcMaxTotal), ...ticket.totalDigitPrecisionList]
  return ticket.isBuy ? stepsFrom(list, ticket.moneies.currencyMaxPrecision) : list
}

/** A coarse and a fine step for values up to a maximum. */
export function rangeUpTo(ticket: Modal, maximum: number, threshold: number): [string, string] {
  const most = cutPadded(maximum, ticket.balanceDigit)
  return Number(most) ? getMaxPrecisionRange(most, threshold) : ['0', '0']
}

/** The index of a step in a range; the last index for a step that the range doesn't have. */
export const indexIn = (range: string[], step: Figure) => {
  const at = range.indexOf(String(step))
  return at < 0 ? range.length - 1 : at
}

export const isCoarser = (list: string[], step: Figure, than?: string) =>
  list.indexOf(String(step)) < list.indexOf(String(than))
