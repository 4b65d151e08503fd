/*
 * Builds the contract items from the fetched list, registers their codes in groups, then fetches
 * the configurations of all contracts if any item is due. Each configuration goes to its item and
 * to storage, and the given steps are called at the end of each stage.
 */
import '@/core/numbers/builtinExtensions'
import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
import type { ContractDetail, ListedContract } from '@/core/net/api/perpetualAnswers'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Item } from '../Item'

const { common } = api.perpetual

type Steps = { onListed(items: Item[]): void; onConfigured(): void }

/** Loads the contracts at the start: their names first, then their configurations. */
export class ContractLoader {
  private items: Item[] = []
  readonly list = new Loader({
    ask: () => common.fetchList(),
    take: ({ data }) => this.takeList(data.contractItemVOs),
  })
  private readonly details = new Loader({
    ask: async () => {
      const due = await this.items.filterPromise((item) => item.shouldUpdate())
      for (const item of due) item.contractUpdating = true
      // One due item is enough to fetch all contracts. With none due, an empty list still goes to
      // takeDetails, so onConfigured runs.
      return due.length ? common.fetchListAll() : { data: [] }
    },
    take: ({ data }) => this.takeDetails(data),
  })

  constructor(private readonly steps: Steps) {}

  private takeList(listed: ListedContract[]) {
    this.items = listed.map(({ symbol, alias }) => new Item(symbol, alias, symbol.toUpperCase()))
    const codes = this.items.map(({ code }) => code)
    // BTC-USD counts as coin-margined but BTC-USDT does not, because the suffix must end the code.
    const isCoinMargined = (code: string) => code.endsWith('-USD')
    const groups = {
      usd: codes.filter((code) => !isCoinMargined(code)),
      crypto: codes.filter(isCoinMargined),
    }
    for (const [name, list] of Object.entries(groups)) if (list.length) Store.addPerpetualGroup(name, list)
    this.steps.onListed(this.items)
    this.details.load()
  }

  private takeDetails(details: ContractDetail[]) {
    const kept = details.flatMap((entry): [string, string][] => {
      const { symbol = '' } = entry
      const code = symbol.toUpperCase()
      // Spread last, these replace the entry's own fields: btc-usdt gives the contractCode
      // BTC-USDT and the name BTCUSDT.
      const names = { code: symbol, contractCode: code, name: code.replace(/[^A-Z\d]/g, ''), brand: 'QZR' }
      const config = { ...entry, ...names }
      this.items.find((item) => item.code === code)?.setConfig(config)
      return [[code, JSON.stringify(config)]]
    })
    Storage.multiSet(kept)
    this.steps.onConfigured()
  }
}
