/*
 * Makes an RSA key pair outside the browser, stores the private key and the encrypted credential
 * id in the page's storage, and returns the public key as base64 for checking signatures.
 */
import { generateKeyPairSync } from 'node:crypto'
import type { Page } from '@playwright/test'

/** Puts a passkey's key and credential into the browser, as creating one does. */
export async function keepPasskey(page: Page, credentialId: string) {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
  const given = { credentialId, jwk: privateKey.export({ format: 'jwk' }) }
  // Storage belongs to an origin, so a page of the app must be open before anything is written.
  await page.goto('/dev/flags')
  await page.evaluate(async ({ credentialId, jwk }) => {
    const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }
    const privateKey = await crypto.subtle.importKey('jwk', jwk, algorithm, false, ['sign'])
    const seal = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ])
    const iv = new Uint8Array(12)
    const sealed = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      seal,
      new TextEncoder().encode(credentialId),
    )
    localStorage.setItem(
      'secure:yvBioKeychain:deviceUuid',
      btoa(String.fromCharCode(...iv, ...new Uint8Array(sealed))),
    )
    await new Promise((resolve) => {
      const opening = indexedDB.open('yavro-keys', 1)
      // Runs only when the database is new, so call this before the app has created it.
      opening.onupgradeneeded = () => {
        const keys = opening.result.createObjectStore('keys')
        keys.put({ privateKey }, 'biometric')
        keys.put(seal, 'secure:yvBioKeychain')
      }
      // Success comes after the upgrade has completed, so both keys are stored by then.
      opening.onsuccess = resolve
    })
  }, given)
  return publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
}
