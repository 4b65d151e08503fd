import { read } from '../net/answers'
import type { Req } from '../net/Req'
import { Storage } from '../Storage'
import { type InitialConfig, initialConfig } from './InitialConfig'

const lifetime = 300000

/** What every product engine starts from: its copy of the initial configuration, also kept for five minutes. */
export class Contract {
  private readonly key: string
  private config = {} as InitialConfig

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

  /** Takes the given configuration, else the kept copy, else asks the server. */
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
