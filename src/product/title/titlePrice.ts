import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { SymbolMap, type TitleRow } from '@/trade/sheet/panels/SymbolMap'

/** Titles round, where all other figures of a page are cut. */
export const titleText = (price: Figure, digits = 0) =>
  price === '' ? '' : figure(price, { digits, round: 'ROUND', missing: 0 })

/** The quote row of a product. `SymbolMap` keeps the row of the product before while this one has none. */
export const titleRow = (code: string | null): TitleRow =>
  SymbolMap.data.code === code ? SymbolMap.data : {}

/** The first of two prices, unless it has not come yet. */
export const knownPrice = (first: Figure, second: Figure) => (decimalOf(first).isZero() ? second : first)
