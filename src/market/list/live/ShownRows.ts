import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import type { MarketRow } from '@/market/rows/MarketRow'

/** Milliseconds after which the places beyond the screen catch up. */
const catchUpTime = 2000

/**
 * The rows that a list shows. They are new many times a second, so a list draws places, and each place follows the
 * row that stands there.
 */
export class ShownRows {
  private rows: readonly MarketRow[] = []
  /** Places beyond the screen look at their rows only when this moves. */
  turn = 0
  private turnedAt = Number.NEGATIVE_INFINITY

  constructor() {
    makeObservable<this, 'rows'>(this, {
      rows: observableRef,
      turn: observable,
      length: computed,
      replace: action,
      catchUp: action,
    })
  }

  get length() {
    return this.rows.length
  }

  at(place: number): MarketRow | undefined {
    return this.rows[place]
  }

  replace(rows: readonly MarketRow[]) {
    this.rows = rows
    if (performance.now() - this.turnedAt >= catchUpTime) this.catchUp()
  }

  /** Lets all places follow once, also those beyond the screen, which the next scroll brings into view. */
  catchUp() {
    this.turn += 1
    this.turnedAt = performance.now()
  }
}
