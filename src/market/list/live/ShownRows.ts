import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import type { MarketRow } from '@/market/rows/MarketRow'

/** Milliseconds between updates of off-screen rows. */
const catchUpTime = 2000

/**
 * The rows that a list shows. They are replaced many times a second, so the list renders fixed positions, and
 * each position observes the row at its index.
 */
export class ShownRows {
  private rows: readonly MarketRow[] = []
  /** Off-screen positions re-read their rows only when this counter changes. */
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

  /** Updates all positions once, including the off-screen ones that the next scroll will reveal. */
  catchUp() {
    this.turn += 1
    this.turnedAt = performance.now()
  }
}
