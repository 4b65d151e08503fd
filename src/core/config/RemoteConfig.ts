import { makeAutoObservable } from 'mobx'
import { buildConfig } from '@/platform/buildConfig'
import { fetchRemoteFlags, type RemoteFlags } from '@/platform/remoteFlags'
import { Loader } from '../loading/Loader'

const cacheTime = 300000
const defaults: RemoteFlags = { futures_enable: true }

const isListed = (versions: unknown) =>
  String(versions ?? '')
    .split(',')
    .includes(buildConfig.APP_VERSION)

/**
 * Remote feature flags: which products this version may offer. All are off until the flags have loaded once,
 * so that a product can be stopped for everybody.
 */
class RemoteConfigStore {
  marginEnable = false
  binaryEnable = false
  perpetualEnable = false
  /** Whether the derivatives zone is listed among the margin markets. */
  futuresEnable = false
  /** Address of the customer-support site. */
  csDomain = ''
  isRemoteConfigFetchDone = false
  private fetched?: { flags: RemoteFlags; at: number }
  private readonly flags = new Loader({ ask: () => this.fetchFlags(), take: (flags) => this.take(flags) })

  constructor() {
    makeAutoObservable<this, 'fetched' | 'flags'>(this, { fetched: false, flags: false })
  }

  /** Reads the switches. The first time, it repeats that until they are there. */
  fetchSetting() {
    return this.flags.load()
  }

  setMarginEnable(isEnabled: boolean) {
    this.marginEnable = isEnabled
  }
  setBinaryEnable(isEnabled: boolean) {
    this.binaryEnable = isEnabled
  }
  setPerpetualEnable(isEnabled: boolean) {
    this.perpetualEnable = isEnabled
  }
  setFuturesEnable(isEnabled: boolean) {
    this.futuresEnable = isEnabled
  }
  setCsDomain(address: string) {
    this.csDomain = address
  }
  setIsRemoteConfigFetchDone(isDone: boolean) {
    this.isRemoteConfigFetchDone = isDone
  }

  private async fetchFlags(): Promise<RemoteFlags> {
    if (this.fetched && Date.now() - this.fetched.at < cacheTime) return this.fetched.flags
    // A build without a flag service has everything enabled.
    const flags = (await fetchRemoteFlags()) ?? {}
    this.fetched = { flags, at: Date.now() }
    return flags
  }

  private take(flags: RemoteFlags) {
    const isTest = buildConfig.PKG_ENV_TYPE === 'TEST'
    const flag = (name: string) => (isTest ? flags[`test_${name}`] : (flags[name] ?? defaults[name]))
    this.setMarginEnable(!isListed(flag('margin_disable_version')))
    this.setBinaryEnable(!isListed(flag('binary_disable_version')))
    this.setPerpetualEnable(!isListed(flag('perpetual_disable_version')))
    this.setFuturesEnable([true, 'true', 1, '1'].includes(flag('futures_enable') as never))
    this.setCsDomain(String(flags.customer_support_url ?? ''))
    this.setIsRemoteConfigFetchDone(true)
  }
}

export const RemoteConfig = new RemoteConfigStore()
