import { makeAutoObservable } from 'mobx'
import { biometrics } from '@/platform/biometrics'

/** Whether this device can ask its user for a finger or face. */
class BiometricsStore {
  isPasskeyAvailable = false
  // NotYet
  isLocalDeviceHavePasskey = false
  credentialId = ''
  signDataWithPrivateKey_c2c(_page: { current: { postMessage(text: string): void } | null }) {}

  constructor() {
    makeAutoObservable(this)
  }

  setIsPasskeyAvailable(isAvailable: boolean) {
    this.isPasskeyAvailable = isAvailable
  }

  /** Looks at the sensor, which the user may switch off at any time. A look that fails changes nothing. */
  async isBiometricAvailable() {
    const sensor = await biometrics.sensor().catch(() => undefined)
    if (sensor) this.setIsPasskeyAvailable(sensor.available)
  }
}

export const Biometrics = new BiometricsStore()
