/*
 * Encrypts values with AES-GCM before they go into localStorage, and decrypts them on the way
 * back. Each service has one key, which `browserKeys` keeps; reads and writes alike go through
 * `serviceKey`, which finds it or makes it on first use. What is stored is one text: the IV, then
 * the sealed bytes.
 */
import { browserKeys, fromBase64, toBase64 } from './browserKeys.web'
import type { SecureStoreLayer } from './secureStore'

const algorithm = { name: 'AES-GCM', length: 256 }
const ivLength = 12

async function findOrMakeKey(service: string) {
  const kept = await browserKeys.get<CryptoKey>(`secure:${service}`)
  if (kept) return kept
  const key = await crypto.subtle.generateKey(algorithm, false, ['encrypt', 'decrypt'])
  await browserKeys.put(`secure:${service}`, key)
  return key
}

const lookUps = new Map<string, Promise<CryptoKey>>()

/**
 * Concurrent writes share one lookup; otherwise each would create a key, and the browser would keep only one.
 */
function serviceKey(service: string) {
  // The entry goes as soon as the lookup settles, so a failed one isn't kept and the next call
  // tries again.
  const key = lookUps.get(service) ?? findOrMakeKey(service).finally(() => lookUps.delete(service))
  lookUps.set(service, key)
  return key
}

const place = (service: string, name: string) => `secure:${service}:${name}`

/** Values are encrypted in the page's storage, with one non-extractable key per service. */
export const secureStore: SecureStoreLayer = {
  async get(service, name) {
    const sealed = localStorage.getItem(place(service, name))
    if (!sealed) return null
    const bytes = fromBase64(sealed)
    const iv = bytes.slice(0, ivLength)
    const open = await crypto.subtle.decrypt(
      { ...algorithm, iv },
      await serviceKey(service),
      bytes.slice(ivLength),
    )
    return new TextDecoder().decode(open)
  },
  async set(service, name, value) {
    // AES-GCM must not meet the same IV twice under one key, so each write draws a new one. It
    // needn't be secret and is stored in front: 5 bytes of text become 12 + 5 + 16 = 33 bytes, the
    // last 16 being the tag that `decrypt` checks.
    const iv = crypto.getRandomValues(new Uint8Array(ivLength))
    const data = new TextEncoder().encode(value)
    const sealed = new Uint8Array(
      await crypto.subtle.encrypt({ ...algorithm, iv }, await serviceKey(service), data),
    )
    localStorage.setItem(place(service, name), toBase64(new Uint8Array([...iv, ...sealed])))
  },
  async remove(service, name) {
    localStorage.removeItem(place(service, name))
  },
}
