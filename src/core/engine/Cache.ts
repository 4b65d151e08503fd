type Settings = Record<string, unknown>

const differs = (kept: unknown, given: unknown) =>
  typeof kept === 'object' ? JSON.stringify(kept) !== JSON.stringify(given) : String(kept) !== String(given)

/**
 * One product's configuration and fees. Both objects are updated in place and never replaced, so every holder
 * sees later changes.
 */
export class Cache<Config extends object = Settings, Charge extends object = Settings> {
  readonly config = {} as Config & { lastUpdateTimeForContract?: number }
  lastUpdateTimeForTrade = 0
  private readonly fees = {} as Charge

  constructor(private readonly key: string) {}

  get id() {
    return this.key
  }

  /** Whether a stored configuration was loaded. Always false: items start empty. */
  get cache(): Promise<boolean> {
    return Promise.resolve(false)
  }

  get lastUpdateTimeForContract() {
    return this.config.lastUpdateTimeForContract
  }

  set lastUpdateTimeForContract(time) {
    this.config.lastUpdateTimeForContract = time
  }

  /** Merges the record if any field differs, and saves the update time. */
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
