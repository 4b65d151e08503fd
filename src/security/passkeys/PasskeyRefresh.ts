import { Biometrics } from '@/auth/Biometrics'
import { background } from '@/core/timing/background'

const listDelay = 1600
const lockTime = 2000

/**
 * Reloads the passkeys shortly after each change. It is app-wide: its timers keep running when the page
 * closes.
 */
class Refresh {
  /** No further passkey is made until the list has had time to show the last one. */
  isCreateLocked = false

  lockCreateButton() {
    this.isCreateLocked = true
  }

  unLockCreateButton() {
    background.later(() => {
      this.isCreateLocked = false
    }, lockTime)
  }

  passkeyListUpdate() {
    background.later(() => {
      Biometrics.syncPasskeyList()
      this.unLockCreateButton()
    }, listDelay)
  }
}

export const PasskeyRefresh = new Refresh()
