import { cutPadded } from '@/core/numbers/cut'
import { getFullNum } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'
import {
  BASE,
  type Base,
  getPnlRateToTriggerPrice,
  getPnlToTriggerPrice,
  getTriggerPriceToPnl,
  getTriggerPriceToPnlRate,
  UNIT,
  type Unit,
} from './triggerPrice'

/** Each leg in its three linked forms: trigger price, percent of the margin, USDT. */
export type TpslValue = Record<'tpPrice' | 'profitRate' | 'profit' | 'slPrice' | 'lossRate' | 'loss', string>
export type TpslField = keyof TpslValue
export type TpslData = Partial<Record<TpslField, string | number | null>>
/** A leg is named after its price field. */
export type Leg = 'tpPrice' | 'slPrice'

export const legFields = {
  tpPrice: { price: 'tpPrice', rate: 'profitRate', total: 'profit' },
  slPrice: { price: 'slPrice', rate: 'lossRate', total: 'loss' },
} as const
type Form = keyof (typeof legFields)[Leg]
export const legs = ['tpPrice', 'slPrice'] as const
/** Which of its two forms a profit field shows, by its unit. */
export const pnlForm = { [UNIT.RATE]: 'rate', [UNIT.USDT]: 'total' } as const
export type PnlForm = (typeof pnlForm)[Unit]

/** The position that the figures are calculated for. */
export type TpslTerms = {
  entryPrice: Figure
  totalOrPositionAmount: Figure
  margin: Figure
  isBuy?: boolean
  isPerp?: boolean
  digits?: Record<Form, number>
}

const noDigits = { price: 0, rate: 0, total: 0 }

/** Takes one of a leg's three forms and calculates the other two from the uncut price. */
function legFrom(leg: Leg, form: Form, text: string, terms: TpslTerms): Partial<TpslValue> {
  const { entryPrice: entry, totalOrPositionAmount: size, margin, isBuy, isPerp, digits = noDigits } = terms
  const price = {
    price: () => text,
    rate: () => getPnlRateToTriggerPrice(entry, size, margin, text, isBuy, isPerp),
    total: () => getPnlToTriggerPrice(entry, size, text, isBuy, isPerp),
  }[form]()
  const rate = getTriggerPriceToPnlRate(entry, size, margin, price, isBuy, isPerp)
  const total = getTriggerPriceToPnl(entry, size, price, isBuy, isPerp)
  const fields = legFields[leg]
  return {
    [fields.price]: cutPadded(price, digits.price),
    [fields.rate]: cutPadded(rate, digits.rate),
    [fields.total]: cutPadded(total, digits.total),
    [fields[form]]: text,
  }
}

/** An initial value as a field's text. The number 0 means "not set". */
export const openingText = (value: TpslData[TpslField]): string => (value ? getFullNum(value) : '')

/** The six texts with which a form opens. */
export function getInitValue({ base, data = {}, ...terms }: TpslTerms & { base: Base; data?: TpslData }) {
  const value: TpslValue = {
    tpPrice: openingText(data.tpPrice),
    profitRate: openingText(data.profitRate),
    profit: openingText(data.profit),
    slPrice: openingText(data.slPrice),
    lossRate: openingText(data.lossRate),
    loss: openingText(data.loss),
  }
  const form = base === BASE.PRICE ? 'price' : 'total'
  for (const leg of legs) {
    const text = value[legFields[leg][form]]
    if (text) Object.assign(value, legFrom(leg, form, text, terms))
    // At low leverage a stored amount can mean a price below zero.
    if (value[leg].startsWith('-')) value[leg] = ''
  }
  return value
}

/** The six texts for another margin of the position: the triggers stay, and are another share of it. */
export function withRates(value: TpslValue, terms: TpslTerms): TpslValue {
  const rateOf = (leg: Leg) => {
    const total = value[legFields[leg].total]
    return /\d/.test(total) ? legFrom(leg, 'total', total, terms)[legFields[leg].rate] : ''
  }
  return { ...value, profitRate: rateOf('tpPrice') ?? '', lossRate: rateOf('slPrice') ?? '' }
}

/** The six texts after the user has typed into one form of one leg: `value` itself after a key that the field drops. */
export function editTpsl(value: TpslValue, leg: Leg, form: Form, typed: string, terms: TpslTerms): TpslValue {
  const signed = leg === 'slPrice' && form !== 'price'
  const text = typedDecimal(typed, (terms.digits ?? noDigits)[form], { signed })
  const fields = legFields[leg]
  if (text === undefined || text === value[fields[form]]) return value
  if (text === '') return { ...value, [fields.price]: '', [fields.rate]: '', [fields.total]: '' }
  return deriveTpsl({ ...value, [fields[form]]: text }, leg, form, terms)
}

/** The six texts after the position has changed: one form of the leg stays, and the other two follow it. */
export function deriveTpsl(value: TpslValue, leg: Leg, form: Form, terms: TpslTerms): TpslValue {
  const text = value[legFields[leg][form]]
  return /\d/.test(text) ? { ...value, ...legFrom(leg, form, text, terms) } : value
}
