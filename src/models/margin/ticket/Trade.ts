/*
 * Keeps one `Modal` and one `Chart` per contract code, plus an index from product id to that code.
 * `create` builds them from product configurations that must already be loaded; `processing` then
 * hands each readable quote frame to the pair stored under the frame's symbol. The three records
 * are observed by reference only, so `make` replaces each with an extended copy instead of adding
 * keys in place. Signing out swaps the tickets but leaves the charts and the index alone.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Retry } from '@/core/loading/retries'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { readCard } from '../../card'
import { lazyRecord } from '../../lazyRecord'
import type { Products } from '../products/Item'
import type { Terms } from '../terms'
import { Chart } from './Chart'
import { type Fees, Modal } from './Modal'

const firstProduct = 'BTCUSDT'

/** All order tickets and quote cards by contract code. A logout replaces them, so look them up each time. */
export class Trade {
  store: Record<string, Modal | undefined> = {}
  chart: Record<string, Chart | undefined> = {}
  /** Contract code by product name. */
  Index: Record<string, string | undefined> = {}

  constructor(
    private readonly products: Products,
    private readonly req: Req,
    private readonly terms: Terms,
    private readonly fees: Fees,
  ) {
    makeAutoObservable<this, 'products' | 'req' | 'terms' | 'fees'>(this, {
      fees: false,
      products: false,
      req: false,
      terms: false,
      store: observableRef,
      chart: observableRef,
      Index: observableRef,
      create: false,
    })
    background.reaction(
      () => Store.login,
      (isSignedIn) => isSignedIn || this.renewTickets(),
    )
  }

  /**
   * Creates the ticket that the first screen needs and hides the start-up overlay. The others are created in
   * a later task.
   */
  create(names: string[], retry = new Retry()) {
    // A retry skips this part once the index has the product.
    if (!this.Index[firstProduct] && this.products[firstProduct]?.config.contractCode) {
      Store.setLoading(true)
      this.make([firstProduct])
      Store.setLoading(false)
    }
    background.later(() => {
      try {
        // The delayed callback runs outside the action that scheduled it. Grouping the changes
        // lets observers see the new tickets and the end of loading together.
        runInAction(() => {
          this.make(names)
          Store.setLoading(false)
        })
      } catch {
        retry.later(() => this.create(names, retry))
      }
    }, 0)
  }

  processing(text?: string) {
    const frame = readCard(text)
    if (!frame) return
    this.store[frame.symbol]?.update(frame)
    this.chart[frame.symbol]?.update(frame)
  }

  /** The next user must not find this one's figures. */
  private renewTickets() {
    // Held in a local because `this.store` is about to be replaced: a callback that runs later
    // must still find the old tickets.
    const { store } = this
    this.store = lazyRecord(Object.keys(store), (code) => store[code]?.renewed())
  }

  private make(names: string[]) {
    const items = names.flatMap((name) =>
      this.products[name]?.config.contractCode ? this.products[name] : [],
    )
    const byCode = <Entry>(make: (item: (typeof items)[number]) => Entry) =>
      Object.fromEntries(items.map((item) => [item.config.contractCode!, make(item)]))
    this.store = { ...this.store, ...byCode((item) => new Modal(item, this.req, this.terms, this.fees)) }
    this.chart = { ...this.chart, ...byCode((item) => new Chart(item)) }
    this.Index = {
      ...this.Index,
      ...Object.fromEntries(items.map((item) => [item.id, item.config.contractCode])),
    }
  }
}
