import { makeObservable, observable, runInAction, when } from 'mobx'
import type { KeyValueStore } from '@/platform/keyValueStore'
import { StorageFlags } from './storageFlags'

const separator = '|-Yv-|'

/** Texts that outlive the app, each with an optional time to live, and the flags that say what is on screen. */
export class KeptValues extends StorageFlags {
  isSetup = false
  private backend?: KeyValueStore

  constructor() {
    super()
    makeObservable(this, { isSetup: observable })
  }

  /** Installs the phone's store. Reads and writes from before then have waited for it. */
  storage(store: KeyValueStore) {
    this.backend = store
    runInAction(() => {
      this.isSetup = true
    })
  }

  /** Hands the value over to be written and doesn't wait for it; `ttl` is in milliseconds, 0 for ever. */
  async setItem(key: string, value: unknown, ttl = 0): Promise<void> {
    const envelope = [value, ttl, Date.now()].join(separator)
    // Only calls from before the set-up wait: the store gets all others in the order in which they are made.
    if (!this.isSetup) await when(() => this.isSetup)
    // Callers count on this never failing: a full store costs them a cached value, not their work.
    this.installed()
      .setItem(key, envelope)
      .catch(() => {})
  }

  /** The value, or null when there is none or its time is over. A text without envelope lives for ever. */
  async getItem(key: string): Promise<string | null> {
    if (!this.isSetup) await when(() => this.isSetup)
    const kept: unknown = await this.installed().getItem(key)
    if (kept === null || kept === undefined) return null
    if (typeof kept !== 'string') throw new Error(`storage type Error ${typeof kept}`)
    const [value = '', ttl, savedAt] = kept.split(separator)
    const isExpired = Number(ttl) !== 0 && Date.now() - Number(savedAt) >= Number(ttl)
    return isExpired ? null : value
  }

  async removeItem(key: string): Promise<void> {
    await this.installed().removeItem(key)
  }

  /** Writes texts as they are, without envelope. */
  async multiSet(pairs: [string, string][]): Promise<void> {
    await this.installed()
      .multiSet(pairs)
      .catch(() => {})
  }

  private installed() {
    if (!this.backend) throw new Error('The store is not there yet')
    return this.backend
  }
}

export const Storage = new KeptValues()
