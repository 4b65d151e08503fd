import { generateKeyPairSync, type KeyObject, randomUUID, sign } from 'node:crypto'
import type { User } from '@exchange/Users'
import { Biometrics } from '@/auth/Biometrics'
import { biometrics } from '@/platform/biometrics'
import { device } from '@/platform/device'

type Sensor = { key?: KeyObject; isConfirmed: boolean; isAvailable: boolean }

/**
 * A phone's biometric sensor with real keys. Clear `key` to lose it; set `isConfirmed` false to dismiss
 * prompts.
 */
export function emulateSensor() {
  const sensor: Sensor = { isConfirmed: true, isAvailable: true }
  jest.spyOn(biometrics, 'sensor').mockImplementation(async () => ({
    available: sensor.isAvailable,
    kind: 'Biometrics',
  }))
  jest.spyOn(biometrics, 'confirm').mockImplementation(async () => sensor.isConfirmed)
  jest.spyOn(biometrics, 'hasKeys').mockImplementation(async () => !!sensor.key)
  jest.spyOn(biometrics, 'createKeys').mockImplementation(async () => {
    const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
    sensor.key = privateKey
    return publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
  })
  jest.spyOn(biometrics, 'sign').mockImplementation(async (text) => {
    if (!sensor.key) throw new Error('No key on this device')
    return sensor.isConfirmed ? sign('sha256', Buffer.from(text), sensor.key).toString('base64') : null
  })
  // The test runner has no source for the ids of new credentials.
  jest.spyOn(device, 'uuid').mockImplementation(randomUUID)
  return sensor
}

/** Gives the signed-in user a passkey on this phone. Needs `emulateSensor`. */
export async function givePasskey(user: User, secrets: Map<string, string>) {
  const passkey = { credentialId: 'this-phone', publicKey: await biometrics.createKeys() }
  user.passkeys.push({ ...passkey, id: 1, name: 'Phone', createTime: 1, lastTime: 1 })
  secrets.set('deviceUuid', passkey.credentialId).set('publicKey', passkey.publicKey)
  await Biometrics.initial()
  await Biometrics.syncPasskeyList()
}
