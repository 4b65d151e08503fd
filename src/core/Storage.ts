import { action, createAtom, makeObservable, observable, runInAction, when } from 'mobx'
import type { KeyValueStore } from '@/platform/keyValueStore'
import { POSITION_TAB } from './trading/POSITION_TAB'

const separator = '|-Yv-|'

/** Texts stored on the device, each with an optional time to live, and flags that say what is on screen. */
export class AppStorage {
  isSetup = false
  private backend?: KeyValueStore

  // The flags live in memory only. Screens write them; the sockets read them with every frame, to drop those that
  // are not shown. One atom reports their changes, because reading nine observables would cost more than the rest.

  private readonly screen = createAtom('screen')
  /** The quote channel of the visible order sheet, which needs its prices whatever page is behind it. */
  orderChannel?: 'qts' | 'swap'
  private isInBackground = false
  private currentPage = ''
  private isPageChange = false
  private isTabChange = false
  private isInMultiPage = false
  private isDrawerOpen = false
  private marketTab = 0
  private isInAssetsPerpTab = false
  private isPerpQuoteReady = false
  private alertTab = ''
  positionTab = ''
  /** 0 lets every frame through; N drops one frame after every N. */
  private socketMessageSkipCountNumber = 0
  private platform_os: 'Android' | 'iOS' = 'Android'
  private fcmToken = ''

  constructor() {
    makeObservable<this, 'fcmToken'>(this, { isSetup: observable, fcmToken: observable, setFcmToken: action })
  }

  /** Installs the device's store. Earlier reads and writes wait until then. */
  storage(store: KeyValueStore) {
    this.backend = store
    runInAction(() => {
      this.isSetup = true
    })
  }

  /** Starts the write without waiting for it. `ttl` is in milliseconds; 0 never expires. */
  async setItem(key: string, value: unknown, ttl = 0): Promise<void> {
    const envelope = [value, ttl, Date.now()].join(separator)
    // Only calls made before set-up wait. All others reach the store in call order.
    if (!this.isSetup) await when(() => this.isSetup)
    // Callers rely on this never failing: a full store only loses a cached value.
    this.installed()
      .setItem(key, envelope)
      .catch(() => {})
  }

  /** The value, or null when it is missing or expired. A text stored without a time never expires. */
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

  /** Writes texts as they are, without a time to live. */
  async multiSet(pairs: [string, string][]): Promise<void> {
    await this.installed()
      .multiSet(pairs)
      .catch(() => {})
  }

  private installed() {
    if (!this.backend) throw new Error('The store is not there yet')
    return this.backend
  }

  /** A reaction that calls this runs again whenever something else may be on screen. */
  followScreen() {
    this.screen.reportObserved()
  }

  get POSITION_TAB() {
    return POSITION_TAB
  }

  getIsInBackground = () => this.isInBackground
  setIsInBackground = (value: boolean) => {
    this.isInBackground = value
    this.screen.reportChanged()
  }
  getCurrentPage = () => this.currentPage
  setCurrentPage = (value: string) => {
    this.currentPage = value
    this.screen.reportChanged()
  }
  getIsPageChange = () => this.isPageChange
  setIsPageChange = (value: boolean) => {
    this.isPageChange = value
  }
  getIsTabChange = () => this.isTabChange
  setIsTabChange = (value: boolean) => {
    this.isTabChange = value
  }
  getIsInMultiPage = () => this.isInMultiPage
  setIsInMultiPage = (value: boolean) => {
    this.isInMultiPage = value
    this.screen.reportChanged()
  }
  getIsDrawerOpen = () => this.isDrawerOpen
  setIsDrawerOpen = (value: boolean) => {
    this.isDrawerOpen = value
    this.screen.reportChanged()
  }
  getMarketTab = () => this.marketTab
  setMarketTab = (value: number) => {
    this.marketTab = value
    this.screen.reportChanged()
  }
  getIsInAssetsPerpTab = () => this.isInAssetsPerpTab
  setIsInAssetsPerpTab = (value: boolean) => {
    this.isInAssetsPerpTab = value
    this.screen.reportChanged()
  }
  getIsPerpQuoteReady = () => this.isPerpQuoteReady
  setIsPerpQuoteReady = (value: boolean) => {
    this.isPerpQuoteReady = value
  }
  getAlertTab = () => this.alertTab
  setAlertTab = (value: string) => {
    this.alertTab = value
    this.screen.reportChanged()
  }
  setOrderChannel = (value?: 'qts' | 'swap') => {
    this.orderChannel = value
    this.screen.reportChanged()
  }
  setPositionTab = (value = '') => {
    this.positionTab = value
    this.screen.reportChanged()
  }
  getSocketMessageSkipCountNumber = () => this.socketMessageSkipCountNumber
  setSocketMessageSkipCountNumber = (value: number) => {
    this.socketMessageSkipCountNumber = value
  }
  getPlatformOs = () => this.platform_os
  setPlatformOs = (value: 'Android' | 'iOS') => {
    this.platform_os = value
  }
  getFcmToken = () => this.fcmToken
  setFcmToken = (value: string) => {
    this.fcmToken = value
  }
}

export const Storage = new AppStorage()
