import { read } from '../net/answers'
import type { Req } from '../net/Req'
import { Storage } from '../Storage'
import type { Quote } from '../sockets/Quote'
import { type InitialConfig, initialConfig } from './InitialConfig'

const lifetime = 300000

/**
 * The base of every product engine: its copy of the initial configuration, which is cached for five minutes.
 */
export class Contract {
  private readonly key: string
  private config = {} as InitialConfig
  /** The channel that brings the prices. */
  protected socket?: Quote = undefined

  constructor(
    private readonly url: string,
    name: string,
    private readonly client: Req,
  ) {
    this.key = `_yv_${name}`
  }

  get cache() {
    return this.config
  }

  get req() {
    return this.client
  }

  /** While the channel is down, the market may have left the last prices long ago. */
  get hasLivePrices() {
    return this.socket?.isLive ?? true
  }

  /** Uses the given configuration, else the cached copy, else fetches it. */
  async init(common?: InitialConfig) {
    const kept = common ? null : await this.kept()
    if (kept) {
      this.config = kept
      return
    }
    this.config =
      common ??
      (await this.client.connect({
        url: this.url,
        data: { _: Date.now() },
        timeout: 10,
        answer: initialConfig,
      }))
    await Storage.setItem(this.key, JSON.stringify(this.config), lifetime)
  }

  private async kept(): Promise<InitialConfig | null> {
    try {
      return read(initialConfig, JSON.parse((await Storage.getItem(this.key)) ?? 'null')) ?? null
    } catch {
      return null
    }
  }
}
