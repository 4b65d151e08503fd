import { action, computed, makeObservable, observableRef } from 'mobx'
import type { MarketRow } from '../rows/MarketRow'

/**
 * The rows that a list shows. They are new many times a second, so a list draws places, and each place follows the
 * row that stands there.
 */
export class ShownRows {
  private rows: readonly MarketRow[] = []

  constructor() {
    makeObservable<this, 'rows'>(this, { rows: observableRef, length: computed, replace: action })
  }

  get length() {
    return this.rows.length
  }

  at(place: number): MarketRow | undefined {
    return this.rows[place]
  }

  replace(rows: readonly MarketRow[]) {
    this.rows = rows
  }
}
