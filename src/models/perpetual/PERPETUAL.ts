import { runInAction } from 'mobx'
import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { api } from '@/core/net/api/api'
import type { ListedContract } from '@/core/net/api/perpetualAnswers'
import { currentLogin } from '@/core/net/currentLogin'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { Chart } from './Chart'
import { Data } from './Data'
import { Deal } from './deal/Deal'
import { EngineLive, fundingOf } from './engine/EngineLive'
import { followFeeds } from './engine/feeds'
import type { Notice } from './engine/positionEvents'
import { Item } from './Item'
import { OrderBook } from './OrderBook'
import { Turnover } from './Turnover'

type Toast = (text: string, ...look: never[]) => void
type Translate = (key: string, values?: Record<string, unknown>) => string

const { common } = api.perpetual
const retryWait = 1000
const noticeWait = 1500

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-circle-check', color: '#EEEEEE', size: 20 })

/** The perpetual futures of the app. */
export class PERPETUAL extends EngineLive {
  private initial = false
  private starting?: Promise<void>
  private toastMsgShow?: Toast
  private toastWithIcon?: Toast
  private t?: Translate

  /** Loads the contracts, however long that takes; true when they are there already. */
  async start(
    config: InitialConfig,
    quotes: Quote,
    messager: PerpetualMessager,
    toastMsgShow?: Toast,
    toastWithIcon?: Toast,
    t?: Translate,
  ): Promise<true | undefined> {
    if (this.initial) return true
    // Who starts again has given the first connections up.
    this.socket = quotes
    this.socketMessager = messager
    this.toastMsgShow = toastMsgShow
    this.toastWithIcon = toastWithIcon
    this.t = t
    this.starting ??= this.loadList(config)
    await this.starting
    return undefined
  }

  /** Shows a notice once the reloads that it speaks of have come. */
  tell({ key, values, hasIcon }: Notice) {
    const isUsers = currentLogin()
    background.later(() => {
      if (!isUsers()) return
      const text = this.t?.(key, values) ?? key
      if (hasIcon) this.toastWithIcon?.(text, { renderLeadingIcon } as never)
      else this.toastMsgShow?.(text)
    }, noticeWait)
  }

  private async loadList(config: InitialConfig): Promise<void> {
    try {
      await this.init(config)
      const { data } = await common.fetchList()
      this.addContracts(data.contractItemVOs)
    } catch {
      background.later(() => this.loadList(config), retryWait)
    }
  }

  private addContracts(listed: ListedContract[]) {
    this.forChart = listed.map(({ symbol, alias }) => new Item(symbol, alias, symbol.toUpperCase()))
    for (const item of this.forChart) this.total[item.code] = item
    const codes = this.forChart.map(({ code }) => code)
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
      const due = await this.forChart.filterPromise((item) => item.shouldUpdate())
      for (const item of due) item.contractUpdating = true
      if (due.length) await this.takeConfigs()
    } catch {
      background.later(() => this.loadConfigs(codes), retryWait)
      return
    }
    this.build(codes)
  }

  private async takeConfigs() {
    const [all, funding] = await Promise.all([common.fetchListAll(), common.fetchCommonInfos()])
    const kept: [string, string][] = []
    for (const entry of all.data) {
      const { symbol } = entry
      if (!symbol) continue
      const code = symbol.toUpperCase()
      const info = funding.data.find((candidate) => candidate.symbol === symbol) ?? {}
      const names = { code: symbol, contractCode: code, name: code.replace(/[^A-Z\d]/g, ''), brand: 'QZR' }
      const config = { ...entry, ...names, ...fundingOf(info) }
      this.nextFundRateTime = config.nextFundRateTime
      await this.total[code]?.setConfig(config)
      kept.push([code, JSON.stringify(config)])
    }
    await Storage.multiSet(kept)
  }

  private build(codes: string[]) {
    runInAction(() => {
      const data = new Data(this.total, this.req, codes)
      this.data = data
      const items = this.forChart.filter(({ config }) => config.contractCode)
      const made = <Made>(make: (item: Item) => Made) =>
        Object.fromEntries(items.map((item) => [item.code, make(item)]))
      const { getPositionOrderTotalValueByCode, getCrossProfitLoss, position } = this
      this.deal = made(
        ({ config }) =>
          new Deal(
            config,
            data,
            getPositionOrderTotalValueByCode,
            position.getPositionByCode,
            getCrossProfitLoss,
          ),
      )
      this.chart = made((item) => new Chart(item))
      this.depth = made(({ code, config }) => new OrderBook(code, config, this.chart[code]!))
      this.turnover = made(() => new Turnover())
    })
    background.autorun(() => {
      for (const code of codes) this.updateSysCoinPrecision(code)
    })
    this.followTimeAndLogin()
    this.finish()
  }

  private finish() {
    this.initial = true
    this.finishStart()
    Store.initPerpetual()
    followFeeds(this, this.socket!, this.socketMessager!)
  }
}
