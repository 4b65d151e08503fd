import * as Biometry from '@sbaiahmed1/react-native-biometrics'
import i18next from 'i18next'
import { Platform } from 'react-native'

export type Sensor = { available: boolean; kind: 'Biometrics' | 'FaceID' | 'TouchID' | 'None' }

/** One key pair that the device makes, keeps and uses only after the user's finger or face. */
export type BiometricsLayer = {
  sensor(): Promise<Sensor>
  /** Whether the user confirmed. */
  confirm(message: string): Promise<boolean>
  /** Creates a new key pair and returns the public key: base64 of its SubjectPublicKeyInfo. */
  createKeys(): Promise<string>
  /** Whether the key pair still exists. Shows no prompt. */
  hasKeys(): Promise<boolean>
  /** SHA256withRSA signature in base64, or null when the prompt has ended without one. Rejects without a key. */
  sign(text: string, message: string): Promise<string | null>
}

// iOS hands out the bare RSA key; this is the header that makes it a SubjectPublicKeyInfo, as on Android.
const publicKeyHeader = Platform.OS === 'ios' ? 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A' : ''

/** Without them the prompt shows the library's English ones. */
const promptTexts = () => ({ subtitle: '', cancel: i18next.t('app.cancel') })
/** The user has dismissed the prompt or used up the tries. Neither tells anything about the key. */
const hasOnlyEnded = (errorCode = '') => /cancel|lockout|timeout/i.test(errorCode)

export const biometrics: BiometricsLayer = {
  async sensor() {
    const { available, biometryType, fallbackUsed } = await Biometry.isSensorAvailable()
    return {
      // The library falls back on a face that a plain camera has seen. Android unlocks no key for that.
      available: available && !fallbackUsed,
      kind: !biometryType || biometryType === 'Unknown' ? 'None' : biometryType,
    }
  },
  async confirm(title) {
    const { subtitle, cancel } = promptTexts()
    // The library rejects when the user dismisses the prompt.
    return Biometry.authenticateWithOptions({ title, subtitle, cancelLabel: cancel }).then(
      ({ success }) => success,
      () => false,
    )
  },
  async createKeys() {
    return publicKeyHeader + (await Biometry.createKeys(undefined, 'rsa2048')).publicKey
  },
  async hasKeys() {
    return (await Biometry.getKeyAttributes()).exists
  },
  async sign(data, promptTitle) {
    const { subtitle, cancel } = promptTexts()
    const texts = { promptTitle, promptSubtitle: subtitle, cancelButtonText: cancel }
    const { success, signature, error, errorCode } = await Biometry.signWithOptions({ data, ...texts })
    if (success && signature) return signature
    if (hasOnlyEnded(errorCode)) return null
    throw new Error(error || 'Signing failed')
  },
}
