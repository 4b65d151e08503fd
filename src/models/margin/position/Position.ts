import { computed, makeObservable, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { cut, cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { whileInFront } from '@/core/timing/whileInFront'
import { TRADE_TYPE_CROSS, TRADE_TYPE_ISOLATION } from '@/core/trading/tradeTypes'
import { account } from '../account'
import { sum } from '../decimals'
import type { MarginEngine } from '../MarginEngine'
import { PolledList } from '../PolledList'
import type { ProductConfig, Products } from '../products/Item'
import { type Change, Item } from './Item'
import { type PositionRow, positionRow } from './values'

const { holding, close } = apiPaths.margin

/** The user's open positions. They are loaded right after the login, before any screen needs them. */
export class Position extends PolledList<PositionRow, Item> {
  /** Settles with the edit that was sent last. */
  private saving?: Promise<unknown>

  constructor(products: Products, req: Req, engine: MarginEngine) {
    super(products, req, engine, 'position')
    makeObservable<this, 'cross' | 'restingCover'>(this, {
      isProfitKnown: computed,
      isCoverKnown: computed,
      income: computed,
      margin: computed,
      rate: computed,
      cover: computed,
      cross: computed,
      restingCover: computed,
    })
    background.reaction(
      () => this.isInUse,
      (isInUse) => {
        if (isInUse) this.run()
        else if (engine.terms.isSimulated) this.inactive()
      },
    )
    // The background ends the poll, but the order form's limits need it, also while no screen shows the list.
    background.keep(
      whileInFront(() => {
        if (this.isInUse && !this.holds.isHeld) this.run()
      }),
    )
  }

  private get isInUse() {
    return Store.login && Store.isDemo === this.engine.terms.isSimulated
  }

  get sysPriceCoinPrecision() {
    return account.usdtScale
  }

  /**
   * Whether the positions and a price for each are known; until then nobody may take their profit for true. A product
   * that is no longer listed gets no price any more, and counts 0.
   */
  get isProfitKnown(): boolean {
    const isListed = (id: string) => !Store.cfd || !!this.products[id]
    return this.isLoaded && this.list.every(({ isPriced, id }) => isPriced || !isListed(id))
  }

  /** The same for `cover`. */
  get isCoverKnown(): boolean {
    const { order, terms } = this.engine
    return this.isProfitKnown && terms.money() !== undefined && (terms.isSimulated || order.isLoaded)
  }

  get income() {
    // Each profit is cut to these digits, so that whole steps add up exactly.
    const digits = this.sysPriceCoinPrecision
    const step = 10 ** digits
    const steps = this.list.reduce((total, { income }) => total + Math.round(income * step), 0)
    return cutPadded(steps / step, digits)
  }

  get margin() {
    return sum(this.list, ({ margin }) => margin).toNumber()
  }

  get rate() {
    return this.margin > 0 ? cut(decimalOf(this.income).times(100).div(this.margin), 2) : 0
  }

  /** The money that covers the cross positions: free and pending money, 80% of their margin, and their profit. */
  get cover() {
    return this.restingCover.plus(sum(this.cross, ({ originIncome }) => originIncome)).toNumber()
  }

  private get cross() {
    return this.list.filter(({ marginType }) => marginType === TRADE_TYPE_CROSS)
  }

  /** The part of the cover that doesn't depend on prices. */
  private get restingCover() {
    const pending = this.engine.order.list.filter(({ marginType }) =>
      [TRADE_TYPE_CROSS, TRADE_TYPE_ISOLATION].includes(marginType),
    )
    return sum(this.cross, ({ margin }) => margin)
      .times(0.8)
      .plus(sum(pending, ({ margin, serviceCharge }) => decimalOf(margin).plus(decimalOf(serviceCharge))))
      .plus(decimalOf(this.engine.terms.money()))
  }

  override clear() {
    // The next user doesn't wait for it.
    this.saving = undefined
    super.clear()
  }

  close(id: string, origin = 'mobile') {
    if (!this.keys.has(id)) return Promise.reject('持仓订单不存在')
    return this.submitClose({ bettingId: id }, `Handle From ${origin}`)
  }

  /** Positions that could not be closed come back with the next load. */
  closeAll(origin = 'mobile') {
    const bettingList = this.list.map(({ uid }) => uid).join(',')
    return this.submitClose({ bettingList }, `Handle Close All From ${origin}`)
  }

  /**
   * Sends a position's edit. On simulated money the kind follows from what was edited: margin, or take-profit and
   * stop-loss.
   */
  async config(id: string, source?: string, kind?: Change): Promise<string> {
    const item = this.keys.get(id)
    if (!item) return Promise.reject('持仓订单不存在')
    const edited = item.margin !== item.mgOR ? 'margin' : 'tpsl'
    const change = this.engine.terms.isSimulated ? edited : kind
    const request = item.getConfig(source, change)
    if (!request) return Promise.reject('订单修改类型未匹配')
    const { margin, lever, stopLoss, stopProfit } = item
    const answer = this.req.connect(request)
    this.saving = answer.catch(() => {})
    this.takeChange()
    try {
      await answer
    } catch (error) {
      runInAction(() => {
        item.margin = item.mgOR
      })
      throw error
    }
    // The sent values apply, even if a load or the user has changed the fields meanwhile. Another leverage changes the
    // margin too, which only the next load knows; until then the profit needs both old values.
    runInAction(() => {
      if (change === 'tpsl') Object.assign(item, { slOR: stopLoss, spOR: stopProfit })
      else if (change === 'margin') Object.assign(item, { mgOR: margin, leverOR: lever })
    })
    // Margin comes from the free money; without this the account would look richer until its next reload.
    if (change !== 'tpsl') account.refresh()
    return '订单修改成功'
  }

  /** Ends only the quotes: the wallet's totals and the order form's limits still need the poll. */
  protected onRelease() {
    if (this.isInUse) this.engine.endData(this.holder)
    else this.inactive()
  }

  protected override get isWanted() {
    return Store.login
  }

  protected async request() {
    // A list from before the edit would take it back.
    if (this.saving) await this.saving
    const data = { tradeType: this.engine.terms.tradeType, _: Date.now() }
    const answer = await this.req.connect({
      url: holding,
      data,
      answer: is.data(is.legible(is.list(positionRow))),
    })
    this.engine.order.refresh()
    return answer
  }

  protected make(row: PositionRow, config?: Partial<ProductConfig>) {
    return new Item(row, config, this)
  }

  protected renew(item: Item, row: PositionRow, config?: Partial<ProductConfig>) {
    item.init(row, config)
  }

  private async submitClose(which: { bettingId: string } | { bettingList: string }, source: string) {
    const data = { ...which, tradeType: this.engine.terms.tradeType, source }
    await this.req.connect({ url: close, type: 'POST', data, animate: true })
    this.takeChange()
    account.refresh()
    return '平仓提交成功'
  }
}
