import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { SymbolMap, type TitleRow } from '@/trade/sheet/panels/SymbolMap'

/** Titles are rounded, while all other figures on the page are cut. A price of 0 hasn't arrived yet. */
export const titleText = (price: Figure, digits = 0) =>
  price === '' ? '' : figure(decimalOf(price).isZero() ? undefined : price, { digits, round: 'ROUND' })

/** A product's quote row. `SymbolMap` keeps the previous product's row until this one has its own. */
export const titleRow = (code: string | null): TitleRow =>
  SymbolMap.data.code === code ? SymbolMap.data : {}

/** The first price, or the second while the first hasn't arrived. */
export const knownPrice = (first: Figure, second: Figure) => (decimalOf(first).isZero() ? second : first)
