import { Storage } from '@/core/Storage'
import { secureStore } from '@/platform/secureStore'

const service = 'yvSession'

/** The access token between two starts, in the device's secure store. */
export class TokenVault {
  readonly name = '_user_token'
  private last: Promise<void> = Promise.resolve()

  /** The stored token, or null when there is none. Rejects while the secure store can't be read. */
  async read(): Promise<string | null> {
    await this.last
    return (await this.moved()) ?? (await secureStore.get(service, this.name))
  }

  /** Callers don't wait, but the writes are queued: the secure store does not keep their order. */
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
