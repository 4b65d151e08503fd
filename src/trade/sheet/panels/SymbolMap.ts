import { makeAutoObservable, observableRef } from 'mobx'
import { type Row, Store } from '@/core/Store'

/** What the title bars read of a quote row; it changes in place. */
export type TitleRow = { code?: string; price?: number | string; flagPrice?: number | string }
type Rows = Record<string, Row>

const byCode = (rows: Row[] = []): Rows => Object.fromEntries(rows.map((row) => [row.code, row]))
const isEmpty = (rows: Rows) => !Object.keys(rows).length

/** Provides the product pages' title bars with the live quote row of the product last shown. */
class Symbols {
  data: TitleRow = {}
  combindMap: Rows = {}
  private margin: Rows = {}
  private spot: Rows = {}
  private perpetual: Rows = {}

  constructor() {
    makeAutoObservable<this, 'margin' | 'spot' | 'perpetual'>(this, {
      data: observableRef,
      combindMap: observableRef,
      margin: false,
      spot: false,
      perpetual: false,
    })
  }

  /** Keeps the previous row while the new code has none. */
  setCode(code?: string | null) {
    if (isEmpty(this.margin)) this.margin = byCode(Object.values(Store.data).flat())
    if (isEmpty(this.spot)) this.spot = byCode(Store.dataSpot.spot)
    if (isEmpty(this.perpetual)) this.perpetual = byCode(Object.values(Store.dataPerpetual).flat())
    this.combindMap = { ...this.margin, ...this.spot, ...this.perpetual }
    if (code) this.data = this.combindMap[code] ?? this.data
  }
}

export const SymbolMap = new Symbols()
