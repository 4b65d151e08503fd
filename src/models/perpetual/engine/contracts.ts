/*
 * Turns the server's contract list into items and groups, then loads their configurations and
 * keeps each both in its item and, as JSON, in storage.
 */
import '@/core/numbers/builtinExtensions'
import { api } from '@/core/net/api/api'
import type { ContractDetail, ListedContract } from '@/core/net/api/perpetualAnswers'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Item } from '../Item'

/** Makes the contracts of the server's list, and tells the lists of products their groups. */
export function contractsOf(listed: ListedContract[]) {
  const items = listed.map(({ symbol, alias }) => new Item(symbol, alias, symbol.toUpperCase()))
  const codes = items.map(({ code }) => code)
  // "BTC-USD" ends this way and goes to `crypto`; "BTC-USDT" doesn't and goes to `usd`.
  const isCoinMargined = (code: string) => code.endsWith('-USD')
  const groups = {
    usd: codes.filter((code) => !isCoinMargined(code)),
    crypto: codes.filter(isCoinMargined),
  }
  for (const [name, list] of Object.entries(groups)) if (list.length) Store.addPerpetualGroup(name, list)
  return items
}

export async function fetchConfigs(items: Item[]) {
  const due = await items.filterPromise((item) => item.shouldUpdate())
  for (const item of due) item.contractUpdating = true
  // Without a due item no request is sent, and the empty list has the same shape as an answer.
  return due.length ? api.perpetual.common.fetchListAll() : { data: [] }
}

export function setConfigs(items: Item[], details: ContractDetail[]) {
  const kept = details.map((entry): [string, string] => {
    const { symbol = '' } = entry
    const code = symbol.toUpperCase()
    // Spread after the entry, these win over its own fields. "btc-usdt" stays as `code` and gives
    // "BTC-USDT" and "BTCUSDT".
    const names = { code: symbol, contractCode: code, name: code.replace(/[^A-Z\d]/g, ''), brand: 'QZR' }
    const config = { ...entry, ...names }
    items.find((item) => item.code === code)?.setConfig(config)
    // Stored even when no item has this code.
    return [code, JSON.stringify(config)]
  })
  Storage.multiSet(kept)
}
