import { createHash } from 'node:crypto'

const hex = '0123456789abcdef'
const base58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz'
const bech32 = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l'

type Form = { start: string; letters: string; length: number }

const forms: Record<string, Form> = {
  TRX: { start: 'T', letters: base58, length: 33 },
  ETH: { start: '0x', letters: hex, length: 40 },
  BTC: { start: 'bc1q', letters: bech32, length: 38 },
  XRP: { start: 'r', letters: base58, length: 33 },
}
const formOf = (mainnet: string) => forms[mainnet] ?? { start: '', letters: base58, length: 44 }

/** A user's deposit address on a chain: always the same, and in the chain's own form. */
export function chainAddress(userId: number, mainnet: string) {
  const { start, letters, length } = formOf(mainnet)
  const bytes = createHash('sha512').update(`${userId} ${mainnet}`).digest().subarray(0, length)
  return start + Array.from(bytes, (byte) => letters[byte % letters.length]).join('')
}

/** Whether an address has a valid prefix for the chain. */
export const fitsChain = (address: string, mainnet: string) =>
  /^\S+$/.test(address) && address.startsWith(formOf(mainnet).start)
