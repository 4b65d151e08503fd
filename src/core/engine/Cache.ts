type Settings = Record<string, unknown>

const differs = (kept: unknown, given: unknown) =>
  typeof kept === 'object' ? JSON.stringify(kept) !== JSON.stringify(given) : String(kept) !== String(given)

/**
 * One product's configuration and fees. Both records stay the same objects for the item's whole life and only take
 * in what the server sends, so every holder sees later changes.
 */
export class Cache<Config extends object = Settings, Charge extends object = Settings> {
  readonly config = {} as Config & { lastUpdateTimeForContract?: number }
  lastUpdateTimeForTrade = 0
  private readonly fees = {} as Charge

  constructor(private readonly key: string) {}

  get id() {
    return this.key
  }

  /** Whether a kept configuration was loaded: never, items start empty at each start. */
  get cache(): Promise<boolean> {
    return Promise.resolve(false)
  }

  get lastUpdateTimeForContract() {
    return this.config.lastUpdateTimeForContract
  }

  set lastUpdateTimeForContract(time) {
    this.config.lastUpdateTimeForContract = time
  }

  /** Takes the record in when any member differs from what is known, and notes the time. */
  async setConfig(record: Partial<Config>): Promise<void> {
    const isNew = Object.entries(record).some(([name, value]) =>
      differs((this.config as Settings)[name], value),
    )
    if (isNew) Object.assign(this.config, record, { lastUpdateTimeForContract: Date.now() })
  }

  get charge(): Charge {
    return this.fees
  }

  set charge(record: Partial<Charge> | undefined) {
    Object.assign(this.fees, record)
    this.lastUpdateTimeForTrade = Date.now()
  }
}
