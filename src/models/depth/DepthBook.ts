import { action, makeObservable, observable, observableRef } from 'mobx'
import type { Figure } from '@/core/numbers/math'
import { parseTopDigit } from '@/core/numbers/steps'
import { setTimer } from '@/core/timing/setTimer'
import { beyondPrice, type Entry, mergedBy } from './grouping'
import { type LevelSource, LiveLevels } from './LiveLevels'
import { type DepthRow, rowsOf } from './rows'

export type DepthBookOptions<Amount extends string> = LevelSource & {
  /** What the rows call a level's amount. */
  amountName: Amount
  /** The last price, as it is now. */
  price: () => Figure
}

const tick = 1
const mostRows = 20

/** The order book of one product as it is shown: the best rows of each side, merged by the price step in use. */
export class DepthBook<Amount extends string> extends LiveLevels {
  /** The price steps to choose from, and the chosen one. */
  groups: string[] = []
  group: string | undefined = undefined
  data: DepthRow<Amount>[] = []
  /** The larger of both sides' totals. */
  maxScaleOrderQty = 0
  /** How many rows have a bid and how many an ask; what a row holds beyond that is out of date. */
  dataLens = { bid: 0, ask: 0 }
  private groupData: { bids: readonly Entry[]; asks: readonly Entry[] } = { bids: [], asks: [] }

  constructor(private readonly options: DepthBookOptions<Amount>) {
    super(options)
    makeObservable(this, {
      groups: observableRef,
      group: observable,
      data: observable,
      maxScaleOrderQty: observable,
      dataLens: observable,
      setGroups: action,
      setGroup: action,
      setData: action,
      setMaxScaleOrderQty: action,
      setDataLens: action,
    })
  }

  setGroups(steps: string[]) {
    this.groups = steps
  }

  setGroup(step: string) {
    if (step === this.group) return
    this.group = step
    this.updateShowData(true)
  }

  setMaxScaleOrderQty(total: number) {
    this.maxScaleOrderQty = total
  }

  setDataLens(isBid: boolean, count: number) {
    this.dataLens[isBid ? 'bid' : 'ask'] = count
  }

  /** Builds the rows anew when there is something new to show. */
  updateShowData(isForced = false) {
    const isUnseen = !this.data.length && this.bids.size + this.asks.size > 0
    if (!isForced && !this.isChanged && !isUnseen) return
    this.setGroupData()
    this.setData()
  }

  setData() {
    const { bids, asks } = this.groupData
    const { rows, total } = rowsOf(bids, asks, this.options.amountName)
    this.setDataLens(true, bids.length)
    this.setDataLens(false, asks.length)
    if (rows.length) this.setMaxScaleOrderQty(total)
    if (rows.length !== this.data.length) this.data = rows
    else for (const [at, row] of rows.entries()) this.refresh(this.data[at]!, row)
    this.isChanged = false
  }

  /** Keeps the rows up to date until the returned function is called. Works detached, as an effect of a view. */
  initUpdateDataTimer = () => {
    const timer = setTimer('tick', () => this.updateShowData(), tick)
    timer.run()
    return () => timer.destroy()
  }

  private setGroupData() {
    const at = this.groups.indexOf(this.group ?? '')
    const step = this.groups[Math.max(0, at)]
    if (step === undefined) return
    const digits = Math.max(0, parseTopDigit(step))
    // Not cut to the step: the bids between the cut and the real price are the best ones.
    const price = Number(this.options.price())
    const entriesOf = (isBid: boolean) => {
      const levels = beyondPrice(isBid ? this.bids.levels : this.asks.levels, isBid, price)
      return at < 1 ? levels.slice(0, mostRows) : mergedBy(step, levels, isBid, digits, mostRows)
    }
    this.groupData = { bids: entriesOf(true), asks: entriesOf(false) }
  }

  /** Writes only what differs, so that a view redraws only that. */
  private refresh(shown: DepthRow<Amount>, row: DepthRow<Amount>) {
    for (const side of ['bid', 'ask'] as const) {
      const [kept, next] = [shown[side], row[side]]
      if (kept && next) Object.assign(kept, next)
      else if (next) shown[side] = next
    }
  }
}
