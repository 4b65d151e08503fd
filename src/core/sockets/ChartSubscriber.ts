const maxCodes = 2

/** Subscribes to card, depth and trades of at most two products. Each can have any number of holders. */
export class ChartSubscriber {
  private readonly holders = new Map<string, number>()

  constructor(private readonly emit: (cmid: 'chart' | 'unchart', symbols: string) => void) {}

  get codes() {
    return [...this.holders.keys()]
  }

  subscribe(code: string) {
    const count = this.holders.get(code) ?? 0
    if (!count && this.holders.size >= maxCodes) return
    this.holders.set(code, count + 1)
    if (!count) this.emit('chart', code)
  }

  unsubscribe(code: string) {
    const count = this.holders.get(code)
    if (!count) return
    if (count > 1) {
      this.holders.set(code, count - 1)
      return
    }
    this.holders.delete(code)
    this.emit('unchart', code)
  }

  has(code: string) {
    return this.holders.has(code)
  }

  /** Subscribes again to everything that is held. */
  reopen() {
    if (this.holders.size) this.emit('chart', this.codes.join(','))
  }
}
