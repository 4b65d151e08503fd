/*
 * Passes the screens' subscriptions on to the two sockets. The socket calls wait for one shared
 * promise that `open` resolves, so `quotes` and `messager` must be set before `open` is called, or
 * optional chaining drops the waiting calls silently.
 */
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import type { PERPETUAL } from '../PERPETUAL'

/** The screens' subscriptions at both sockets. Calls made before the contracts are loaded wait, in their order. */
export class Subscriptions {
  quotes?: Quote
  messager?: PerpetualMessager
  /** Releases the queued calls. */
  open = () => {}
  /**
   * Must stay below `open`: the executor runs at once and replaces the empty function, which a
   * later initializer would put back.
   */
  private readonly opened = new Promise<void>((resolve) => {
    this.open = resolve
  })
  private readonly countByKey = new Map<string, number>()

  constructor(private readonly engine: PERPETUAL) {}

  async startData(key: string) {
    this.countByKey.set(key, (this.countByKey.get(key) ?? 0) + 1)
    await this.opened
    this.quotes?.subscribe(Store.getPerpetualSymbol(), key)
  }

  async endData(key: string) {
    const left = Math.max(0, (this.countByKey.get(key) ?? 0) - 1)
    this.countByKey.set(key, left)
    // After two starts of a key, the first end leaves 1 and keeps the subscription; the second
    // leaves 0 and ends it.
    if (left) return
    await this.opened
    this.quotes?.unsubscribe(key)
  }

  async startChart(code: string) {
    await this.opened
    this.quotes?.chartSubscribe(code)
    this.engine.depth[code]?.fetchFullDepth()
  }

  async endChart(code: string) {
    await this.opened
    this.quotes?.chartUnsubscribe(code)
    if (!this.quotes?.hasChart(code)) this.engine.depth[code]?.stop()
  }

  async startInfo(key: string) {
    await this.opened
    this.messager?.subscribe(Store.getPerpetualSymbol(), key)
  }

  async endInfo(key: string) {
    await this.opened
    this.messager?.unsubscribe(Store.getPerpetualSymbol(), key)
  }
}
