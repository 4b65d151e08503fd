import { Biometrics } from '@/auth/Biometrics'

type Page = { postMessage(text: string): void }

const send = (page: Page, cmd: string, data: object) => page.postMessage(JSON.stringify({ cmd, data }))

/**
 * Gives a page the device's signature, once the user has confirmed. The signature also opens withdrawals and never
 * expires, so only a page of ours may ask for it.
 */
export function answerPasskey(page: Page, isOurs: boolean) {
  const { isPasskeyAvailable, credentialId, isLocalDeviceHavePasskey } = Biometrics
  if (isOurs && isPasskeyAvailable && credentialId && isLocalDeviceHavePasskey)
    Biometrics.signDataWithPrivateKey_c2c({ current: page })
  else send(page, 'passkey', { result: 'fail', credentialId: '', credentialSignature: '' })
}

export function answerPasskeyState(page: Page) {
  const isAvailable = Biometrics.isPasskeyAvailable && Biometrics.isLocalDeviceHavePasskey
  send(page, 'passkeyState', { state: isAvailable ? 'available' : 'unavailable' })
}
