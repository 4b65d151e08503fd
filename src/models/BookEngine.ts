import { Contract } from '@/core/engine/Contract'
import type { DepthBook } from './depth/DepthBook'

type Book = Pick<DepthBook<string>, 'fetchFullDepth' | 'stop'>

/**
 * An engine whose products have an order book each. Subscriptions that come before its start has finished wait, in their
 * order.
 */
export abstract class BookEngine extends Contract {
  protected isStarted = false
  private release = () => {}
  protected readonly started = new Promise<void>((resolve) => {
    this.release = resolve
  })
  private readonly countByKey = new Map<string, number>()

  /** The order books by socket code. */
  abstract readonly depth: Record<string, Book>
  /** The socket codes of all products, joined by ",". */
  protected abstract allCodes(): string

  /** Follows the quote rows for a holder, such as "drawer"; each start needs an end. */
  async startData(key: string) {
    this.countByKey.set(key, (this.countByKey.get(key) ?? 0) + 1)
    await this.started
    this.socket?.subscribe(this.allCodes(), key)
  }

  async endData(key: string) {
    const left = Math.max(0, (this.countByKey.get(key) ?? 0) - 1)
    this.countByKey.set(key, left)
    if (left) return
    await this.started
    this.socket?.unsubscribe(key)
  }

  /** Follows one product's card, book and trades, by socket code. */
  async startChart(code: string) {
    await this.started
    this.socket?.chartSubscribe(code)
    this.depth[code]?.fetchFullDepth()
  }

  async endChart(code: string) {
    await this.started
    this.socket?.chartUnsubscribe(code)
    if (!this.socket?.hasChart(code)) this.depth[code]?.stop()
  }

  protected markStarted() {
    this.isStarted = true
    this.release()
  }
}
