/*
 * Replaces the device's biometric key with an RSA pair kept in the browser's database under one
 * fixed name, which `createKeys` overwrites and `sign` loads before it asks the user.
 */
import type { BiometricsLayer } from './biometrics'
import { browserKeys, toBase64 } from './browserKeys.web'

const name = 'biometric'
const algorithm = {
  name: 'RSASSA-PKCS1-v1_5',
  modulusLength: 2048,
  publicExponent: new Uint8Array([1, 0, 1]),
  hash: 'SHA-256',
}

/**
 * Web pages have no fingerprint sensor: a confirmation dialog replaces it and guards a non-extractable key.
 */
export const biometrics: BiometricsLayer = {
  async sensor() {
    return { available: !!globalThis.crypto?.subtle, kind: 'Biometrics' }
  },
  async confirm(message) {
    return window.confirm(message)
  },
  async createKeys() {
    // False bars the export of the private key only; the public key can still be exported below.
    const pair = await crypto.subtle.generateKey(algorithm, false, ['sign', 'verify'])
    // Stored before the public key is returned, so a failed write rejects and hands out no key.
    await browserKeys.put(name, pair)
    return toBase64(await crypto.subtle.exportKey('spki', pair.publicKey))
  },
  async hasKeys() {
    return !!(await browserKeys.get(name))
  },
  async sign(text, message) {
    const pair = await browserKeys.get<CryptoKeyPair>(name)
    if (!pair) throw new Error('No key on this device')
    if (!window.confirm(message)) return null
    return toBase64(await crypto.subtle.sign(algorithm.name, pair.privateKey, new TextEncoder().encode(text)))
  },
}
