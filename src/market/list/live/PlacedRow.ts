import { computed, makeObservable } from 'mobx'
import type { MarketRow } from '@/market/rows/MarketRow'
import type { InView } from './InView'
import type { ShownRows } from './ShownRows'

/** Compares everything that a row shows except its figures. */
const isSameProduct = ({ extra: a }: MarketRow, { extra: b }: MarketRow) =>
  a === b ||
  (a.chartKey === b.chartKey &&
    a.type === b.type &&
    a.isFavor === b.isFavor &&
    a.isFavorAll === b.isFavorAll &&
    a.name[0] === b.name[0] &&
    a.dailyQuotesData === b.dailyQuotesData)

/** Volume and change move with every trade, the price text less often. They re-render only with the price. */
const hasSameFigures = (drawn: MarketRow, next: MarketRow) =>
  isSameProduct(drawn, next) &&
  drawn.extra.price === next.extra.price &&
  drawn.extra.isClosed === next.extra.isClosed

/**
 * The row at one list position, as two computed values: observers of `product` don't re-render for a new
 * price.
 */
export class PlacedRow {
  private turn = 0

  constructor(
    private readonly rows: ShownRows,
    private readonly place: number,
    private readonly inView: InView,
    private drawn: MarketRow,
  ) {
    makeObservable(this, {
      product: computed({ equals: isSameProduct }),
      figures: computed({ equals: hasSameFigures }),
    })
  }

  get product() {
    return this.current
  }

  get figures() {
    return this.current
  }

  private get current() {
    const { inView, place, rows } = this
    if (!inView.isMoving && (inView.has(place) || this.turn !== rows.turn)) {
      this.turn = rows.turn
      this.drawn = rows.at(place) ?? this.drawn
    }
    return this.drawn
  }
}
