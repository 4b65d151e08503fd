import { compareStructural } from 'mobx'
import { useState } from 'react'
import { decimalOf } from '@/core/numbers/math'
import {
  editTpsl,
  getInitValue,
  type Leg,
  legFields,
  legs,
  openingText,
  type PnlForm,
  pnlForm,
  type TpslData,
  type TpslField,
  type TpslTerms,
  type TpslValue,
  withRates,
} from './tpslValue'
import { BASE, type Base, PRICE, type PriceType, UNIT, type Unit } from './triggerPrice'

export type PriceTypes = Record<Leg, PriceType>

export type TpslOptions = TpslTerms & {
  base: Base
  /** The position's triggers. Prices are read when the sheet opens; it follows amounts. */
  data?: TpslData
  priceTypes?: Partial<PriceTypes>
  errMsg?: Partial<Record<TpslField, string>>
  /** Whether a leg is out of range. Both checks receive its amount, and all six texts for checks by price. */
  checkPnlExceeded: (amount: string, value: TpslValue) => boolean
  checkLossExceeded: (amount: string, value: TpslValue) => boolean
}

/** One leg as `TpslLeg` draws it. */
export type LegForm = {
  leg: Leg
  price: string
  /** The rate or the amount, by the unit. */
  pnl: string
  unit: Unit
  priceType: PriceType
  isExceeded: boolean
  errText?: string
  onPriceChange: (text: string) => void
  onPnlChange: (text: string) => void
  onPriceFocus?: () => void
  onPnlFocus?: () => void
  onPnlBlur?: () => void
  onUnitToggle: () => void
  onPriceTypeToggle: () => void
}

export function useTpslSheet(options: TpslOptions) {
  const { base, data = {}, errMsg = {} } = options
  const storedTypes: PriceTypes = {
    tpPrice: options.priceTypes?.tpPrice ?? PRICE.LAST,
    slPrice: options.priceTypes?.slPrice ?? PRICE.LAST,
  }
  const [value, setValue] = useState(() => getInitValue(options))
  const [priceType, setPriceType] = useState(storedTypes)
  const position = { margin: options.margin, profit: data.profit, loss: data.loss }
  const [before, setBefore] = useState(position)
  /** The legs that somebody has typed in. The others follow the position. */
  const [edited, setEdited] = useState<Leg[]>([])
  // A margin position's triggers go out as rates. Another device may change them, or the margin.
  if (base === BASE.PNL && !compareStructural(before, position)) {
    setBefore(position)
    const own = before.margin === position.margin ? value : withRates(value, options)
    const kept = edited.flatMap((leg) => Object.values(legFields[leg])).map((name) => [name, own[name]])
    setValue({ ...getInitValue(options), ...Object.fromEntries(kept) })
  }
  const [unitType, setUnitType] = useState<Record<Leg, Unit>>({ tpPrice: UNIT.RATE, slPrice: UNIT.RATE })
  const [pnlInFocus, setPnlInFocus] = useState<Leg>()

  const baseField = (leg: Leg): TpslField => (base === BASE.PNL ? legFields[leg].total : leg)
  /** The range has moved since the trigger was stored, and doesn't matter as long as that stays. */
  const isStored = (field: TpslField) => !!data[field] && decimalOf(value[field]).eq(decimalOf(data[field]))
  const exceeded = {
    tpPrice: !isStored(baseField('tpPrice')) && options.checkPnlExceeded(value.profit, value),
    slPrice: !isStored(baseField('slPrice')) && options.checkLossExceeded(value.loss, value),
  }
  const isKept = (field: TpslField) => value[field] === openingText(data[field])
  const isUnchanged = (leg: Leg) =>
    base === BASE.PNL ? isKept(legFields[leg].total) : isKept(leg) && priceType[leg] === storedTypes[leg]
  const isEmpty = legs.every((leg) => decimalOf(value[leg]).isZero()) && !data.profit && !data.loss
  // While a field holds only "." or "-", the other fields still show the previous edit.
  const isHalfTyped = Object.values(value).some((text) => text !== '' && !/\d/.test(text))

  const edit = (leg: Leg, form: 'price' | PnlForm, text: string) => {
    const next = editTpsl(value, leg, form, text, options)
    if (next === value) return
    setValue(next)
    if (!edited.includes(leg)) setEdited([...edited, leg])
  }
  const formOf = (leg: Leg): LegForm => {
    const form = pnlForm[unitType[leg]]
    const pnlField = legFields[leg][form]
    return {
      leg,
      price: value[leg],
      pnl: value[pnlField],
      unit: unitType[leg],
      priceType: priceType[leg],
      isExceeded: exceeded[leg],
      errText: errMsg[pnlInFocus === leg ? pnlField : leg],
      onPriceChange: (text) => edit(leg, 'price', text),
      onPnlChange: (text) => edit(leg, form, text),
      onPnlFocus: () => setPnlInFocus(leg),
      onPnlBlur: () => setPnlInFocus((held) => (held === leg ? undefined : held)),
      onUnitToggle: () => setUnitType({ ...unitType, [leg]: form === 'rate' ? UNIT.USDT : UNIT.RATE }),
      onPriceTypeToggle: () =>
        setPriceType({ ...priceType, [leg]: priceType[leg] === PRICE.LAST ? PRICE.MARK : PRICE.LAST }),
    }
  }

  return {
    value,
    priceType,
    legs: legs.map(formOf),
    disabled: isEmpty || isHalfTyped || legs.some((leg) => exceeded[leg]) || legs.every(isUnchanged),
  }
}
