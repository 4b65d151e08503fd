import { action, makeObservable, observable, observableRef } from 'mobx'
import type { Figure } from '@/core/numbers/math'
import { parseTopDigit } from '@/core/numbers/steps'
import { setTimer } from '@/core/timing/setTimer'
import { beyondPrice, type Entry, mergedBy } from './grouping'
import { type DepthFrame, type LevelSource, LiveLevels } from './LiveLevels'
import { type DepthRow, rowsOf } from './rows'

type DepthBookOptions<Amount extends string> = LevelSource & {
  /** The name of the rows' amount field. */
  amountName: Amount
  /** The last price, as it is now. */
  price: () => Figure
}

const tick = 1
const maxRows = 20

/** The order book of one product as it is shown: the best rows of each side, merged by the price step in use. */
export class DepthBook<Amount extends string> {
  /** The price steps to choose from, and the chosen one. */
  groups: string[] = []
  group: string | undefined = undefined
  data: DepthRow<Amount>[] = []
  /** The larger of both sides' totals. */
  maxScaleOrderQty = 0
  /** How many rows have a bid and how many an ask. Entries beyond these counts are stale. */
  dataLens = { bid: 0, ask: 0 }
  private groupData: { bids: readonly Entry[]; asks: readonly Entry[] } = { bids: [], asks: [] }
  /** How many levels the last price left in sight when these were chosen. */
  private chosenFrom = 0
  private readonly levels: LiveLevels

  constructor(private readonly options: DepthBookOptions<Amount>) {
    this.levels = new LiveLevels(options)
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

  get bids() {
    return this.levels.bids
  }

  get asks() {
    return this.levels.asks
  }

  get domains() {
    return this.levels.domains
  }

  get domain() {
    return this.levels.domain
  }

  fetchFullDepth(size?: number) {
    this.levels.fetchFullDepth(size)
  }

  update(text: string, frame: DepthFrame) {
    this.levels.update(text, frame)
  }

  /** Nobody follows the product any more. The next visit must not show these levels as live. */
  stop() {
    this.levels.stop()
    this.levels.clear()
    this.groupData = { bids: [], asks: [] }
    this.setData()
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

  /**
   * Rebuilds the rows when the levels have changed, or when a last price that came after them shows more of them. One that
   * shows fewer has moved on from them, and would empty a side until the new levels are there.
   */
  updateShowData(isForced = false) {
    if (!isForced && !this.levels.isChanged && this.inSight.count <= this.chosenFrom) return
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
    this.levels.isChanged = false
  }

  /** Keeps the rows up to date until the returned function is called. Can be passed to `useEffect` as it is. */
  initUpdateDataTimer = () => {
    const timer = setTimer('tick', () => this.updateShowData(), tick)
    timer.run()
    return () => timer.destroy()
  }

  /** The levels on their own side of the last price. */
  private get inSight() {
    // Not cut to the step: the bids between the cut and the real price are the best ones.
    const price = Number(this.options.price())
    const bids = beyondPrice(this.bids.levels, true, price)
    const asks = beyondPrice(this.asks.levels, false, price)
    return { bids, asks, count: bids.length + asks.length }
  }

  private setGroupData() {
    const at = this.groups.indexOf(this.group ?? '')
    const step = this.groups[Math.max(0, at)]
    if (step === undefined) return
    const digits = Math.max(0, parseTopDigit(step))
    const { bids, asks, count } = this.inSight
    const entriesOf = (levels: typeof bids, isBid: boolean) =>
      at < 1 ? levels.slice(0, maxRows) : mergedBy(step, levels, isBid, digits, maxRows)
    this.groupData = { bids: entriesOf(bids, true), asks: entriesOf(asks, false) }
    this.chosenFrom = count
  }

  /** Writes only the changed fields, so that only they re-render. */
  private refresh(shown: DepthRow<Amount>, row: DepthRow<Amount>) {
    for (const side of ['bid', 'ask'] as const) {
      const [kept, next] = [shown[side], row[side]]
      if (kept && next) Object.assign(kept, next)
      else if (next) shown[side] = next
    }
  }
}
