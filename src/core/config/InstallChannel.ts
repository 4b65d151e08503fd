import { makeAutoObservable } from 'mobx'
import { installReferrer } from '@/platform/installReferrer'
import { keyValueStore } from '@/platform/keyValueStore'

const storageKey = '@install:ad:channel'

/**
 * Where the installation came from: "facebook", "others", "default" when unknown, "none" until it is checked.
 */
class InstallChannelStore {
  installChannel = 'none'

  constructor() {
    makeAutoObservable(this)
  }

  /** Asks the app store once and stores the result. */
  async checkInstallChannel() {
    const kept = await this.getInstallAdChannel()
    if (kept) this.setInstallChannel(kept)
    else await this.setInstallAdChannel(await channelOfReferrer())
  }

  async setInstallAdChannel(channel: string) {
    this.setInstallChannel(channel)
    await keyValueStore.setItem(storageKey, channel)
  }

  getInstallAdChannel(): Promise<string | null> {
    return keyValueStore.getItem(storageKey)
  }

  setInstallChannel(channel: string) {
    this.installChannel = channel
  }
}

const channelOfReferrer = () =>
  installReferrer().then(
    (referrer) => (referrer.includes('facebook') ? 'facebook' : 'others'),
    () => 'default',
  )

export const InstallChannel = new InstallChannelStore()
