import { runInAction } from 'mobx'
import { Contract } from '@/core/engine/Contract'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { Retry } from '@/core/loading/retries'
import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { Order } from './order/Order'
import { Position } from './position/Position'
import { Item, type Products } from './products/Item'
import { ProductLoader } from './products/ProductLoader'
import { productPlan } from './products/productPlan'
import { Record } from './record/Record'
import type { Terms } from './terms'
import { Trade } from './ticket/Trade'

/** What the engines for the user's own money and for simulated money have in common. */
export class MarginEngine extends Contract {
  readonly total: Products = {}
  /** The products in the order of their groups. */
  forChart: Item[] = []
  readonly trade: Trade
  readonly position: Position
  readonly record: Record
  readonly order: Order
  private readonly loader: ProductLoader
  private isStarted = false
  private starting?: Promise<true | undefined>
  private readonly retry = new Retry()
  private readonly rowHolders = new Set<string>()
  private release = () => {}
  /** Screens may subscribe before the start has finished; their calls wait here, in their order. */
  private readonly started = new Promise<void>((resolve) => {
    this.release = resolve
  })

  constructor(
    url: string,
    name: string,
    req: Req,
    readonly terms: Terms,
  ) {
    super(url, name, req)
    this.loader = new ProductLoader(this.total, req, (names) => this.takeConfigs(names))
    this.trade = new Trade(this.total, req, terms, this.loader.fees)
    this.position = new Position(this.total, req, this)
    this.record = new Record(this.total, req, this)
    this.order = new Order(this.total, req, this)
  }

  /**
   * Resolves with true if the engine is already running, otherwise with undefined when this start ends.
   * Failed starts are retried.
   */
  start(hosts: string[], common: InitialConfig, socket: Quote): Promise<true | undefined> {
    if (this.isStarted) return Promise.resolve(true)
    this.starting ??= this.startUp(hosts, common, socket)
    return this.starting
  }

  startChart(code: string) {
    this.whenStarted((socket) => socket.chartSubscribe(code))
  }

  endChart(code: string) {
    this.whenStarted((socket) => socket.chartUnsubscribe(code))
  }

  /** Subscribes to the quote rows, once the engine has started. */
  startData(holder: string) {
    this.rowHolders.add(holder)
    this.whenStarted((socket) => socket.subscribe(Store.getSymbol(), holder))
  }

  endData(holder: string) {
    this.rowHolders.delete(holder)
    this.whenStarted((socket) => socket.unsubscribe(holder))
  }

  /** Products whose configuration has arrived. */
  protected takeConfigs(names: string[]) {
    const isNew = (name: string) => this.trade.Index[name] !== this.total[name]!.config.contractCode
    // The others keep their tickets, with what somebody has typed.
    this.trade.create(names.filter(isNew))
    // After a failed first load, open lists have subscribed to no product yet.
    if (this.isStarted) for (const holder of this.rowHolders) this.startData(holder)
  }

  protected takeRows(text?: string) {
    this.position.processing(text)
    this.record.processing(text)
    this.order.processing(text)
  }

  protected takeQuote(text?: string) {
    this.trade.processing(text)
  }

  protected finish(socket: Quote, _hosts: string[]) {
    this.isStarted = true
    this.release()
    Store.initCFD()
    background.reaction(
      () => socket.data,
      (text) => this.takeRows(text),
    )
    background.reaction(
      () => socket.quote,
      (text) => this.takeQuote(text),
    )
  }

  private async startUp(hosts: string[], common: InitialConfig, socket: Quote): Promise<undefined> {
    let names: string[]
    try {
      await this.init(common)
      names = this.register(common)
    } catch {
      this.starting = undefined
      this.retry.later(() => this.start(hosts, common, socket))
      return
    }
    this.socket = socket
    // Set up before the first load, so that a login during it doesn't leave the guest's fees in place.
    background.reaction(
      () => Store.login,
      () => this.loader.loadFees(),
    )
    await this.loader.load(names)
    this.finish(socket, hosts)
  }

  /**
   * Registers the products in the global store. Steps that can fail come first, so that a retry adds no
   * duplicates.
   */
  private register(common: InitialConfig): string[] {
    const plan = productPlan(common)
    const listed = new Set(plan.groups.flatMap(({ list }) => list))
    runInAction(() => {
      for (const name of plan.products) this.total[name] = new Item(name)
      for (const { name, list } of plan.groups) Store.addGroup(name, list)
      Store.group.forEach(({ name, list }, place) => {
        const kept = plan.onlyMargin(list)
        for (const product of kept) listed.add(product)
        if (kept.length < list.length) Store.replaceGroup(place, { name, list: kept })
      })
      for (const { name, list } of plan.zones) {
        Store.addZone(name, list)
        for (const product of list) {
          listed.add(product)
          this.total[product]!.zone = name
        }
      }
    })
    this.forChart = [...listed].map((name) => this.total[name]!)
    return [...listed]
  }

  private whenStarted(act: (socket: Quote) => void) {
    this.started.then(() => this.socket && act(this.socket))
  }
}
