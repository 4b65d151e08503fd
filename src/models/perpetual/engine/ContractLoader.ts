import type { InitialConfig } from '@/core/engine/InitialConfig'
import { api } from '@/core/net/api/api'
import type { ListedContract } from '@/core/net/api/perpetualAnswers'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { Item } from '../Item'
import type { PERPETUAL } from '../PERPETUAL'
import type { ContractUpdates } from './ContractUpdates'
import { fundingOf } from './fundingOf'

const { common } = api.perpetual
const retryWait = 1000

/** Loads the list of contracts and their configurations at the start. It tries again until it has them. */
export class ContractLoader {
  constructor(
    private readonly engine: PERPETUAL,
    private readonly updates: ContractUpdates,
    private readonly onLoaded: (codes: string[]) => void,
  ) {}

  async load(config: InitialConfig): Promise<void> {
    try {
      await this.engine.init(config)
      const { data } = await common.fetchList()
      this.addContracts(data.contractItemVOs)
    } catch {
      background.later(() => this.load(config), retryWait)
    }
  }

  private addContracts(listed: ListedContract[]) {
    const items = listed.map(({ symbol, alias }) => new Item(symbol, alias, symbol.toUpperCase()))
    this.engine.setContracts(items)
    const codes = items.map(({ code }) => code)
    const isCoinMargined = (code: string) => code.endsWith('-USD')
    const groups = {
      usd: codes.filter((code) => !isCoinMargined(code)),
      crypto: codes.filter(isCoinMargined),
    }
    for (const [name, list] of Object.entries(groups)) if (list.length) Store.addPerpetualGroup(name, list)
    if (codes.length) this.loadConfigs(codes)
  }

  private async loadConfigs(codes: string[]): Promise<void> {
    try {
      const due = await this.engine.forChart.filterPromise((item) => item.shouldUpdate())
      for (const item of due) item.contractUpdating = true
      if (due.length) await this.takeConfigs()
    } catch {
      background.later(() => this.loadConfigs(codes), retryWait)
      return
    }
    this.onLoaded(codes)
  }

  private async takeConfigs() {
    // Without the funding rates the contracts can be traded all the same; the countdown asks for the rates again.
    const rates = common.fetchCommonInfos().catch(() => ({ data: [] }))
    const [all, funding] = await Promise.all([common.fetchListAll(), rates])
    const kept: [string, string][] = []
    for (const entry of all.data) {
      const { symbol } = entry
      if (!symbol) continue
      const code = symbol.toUpperCase()
      const info = funding.data.find((candidate) => candidate.symbol === symbol) ?? entry
      const names = { code: symbol, contractCode: code, name: code.replace(/[^A-Z\d]/g, ''), brand: 'QZR' }
      const config = { ...entry, ...names, ...fundingOf(info) }
      this.updates.nextFundRateTime = config.nextFundRateTime
      await this.engine.total[code]?.setConfig(config)
      kept.push([code, JSON.stringify(config)])
    }
    await Storage.multiSet(kept)
  }
}
