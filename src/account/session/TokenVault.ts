import { Storage } from '@/core/Storage'
import { secureStore } from '@/platform/secureStore'

const service = 'yvSession'

/** The access token between two starts, in the device's secure store. */
export class TokenVault {
  readonly name = '_user_token'
  private last: Promise<void> = Promise.resolve()

  /** The kept token, or null when there is none or the device won't give it. */
  async read(): Promise<string | null> {
    await this.last
    try {
      return (await this.moved()) ?? (await secureStore.get(service, this.name))
    } catch {
      return null
    }
  }

  /** Nothing waits for the device here, but later calls are written later: its secure store keeps no order. */
  keep(token: string | null) {
    this.last = this.last
      .then(() =>
        token ? secureStore.set(service, this.name, token) : secureStore.remove(service, this.name),
      )
      .catch(() => {})
    Storage.removeItem(this.name).catch(() => {})
  }

  /** Earlier versions kept the token in the clear. */
  private async moved() {
    const plain = await Storage.getItem(this.name)
    if (!plain) return null
    await secureStore.set(service, this.name, plain).then(
      () => Storage.removeItem(this.name),
      () => {},
    )
    return plain
  }
}
