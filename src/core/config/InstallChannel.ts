import { makeAutoObservable } from 'mobx'
import { installReferrer } from '@/platform/installReferrer'
import { keyValueStore } from '@/platform/keyValueStore'

const storedUnder = '@install:ad:channel'

/** Where the installation came from: "facebook", "others", "default" when nobody knows, "none" until it is asked. */
class InstallChannelStore {
  installChannel = 'none'

  constructor() {
    makeAutoObservable(this)
  }

  /** Asks the app store once; its answer is kept. */
  async checkInstallChannel() {
    const kept = await this.getInstallAdChannel()
    if (kept) this.setInstallChannel(kept)
    else await this.setInstallAdChannel(await channelOfReferrer())
  }

  async setInstallAdChannel(channel: string) {
    this.setInstallChannel(channel)
    await keyValueStore.setItem(storedUnder, channel)
  }

  getInstallAdChannel(): Promise<string | null> {
    return keyValueStore.getItem(storedUnder)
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
