import * as Biometry from '@sbaiahmed1/react-native-biometrics'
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
  /** SHA256withRSA signature in base64, or null when the user dismissed the prompt. Rejects without a key. */
  sign(text: string, message: string): Promise<string | null>
}

// iOS hands out the bare RSA key; this is the header that makes it a SubjectPublicKeyInfo, as on Android.
const publicKeyHeader = Platform.OS === 'ios' ? 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A' : ''

export const biometrics: BiometricsLayer = {
  async sensor() {
    const { available, biometryType } = await Biometry.isSensorAvailable()
    return { available, kind: !biometryType || biometryType === 'Unknown' ? 'None' : biometryType }
  },
  async confirm(message) {
    // The library rejects when the user dismisses the prompt.
    return Biometry.simplePrompt(message).then(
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
    const { success, signature, error, errorCode } = await Biometry.signWithOptions({ data, promptTitle })
    if (success && signature) return signature
    if (/cancel/i.test(`${errorCode} ${error}`)) return null
    throw new Error(error || 'Signing failed')
  },
}
