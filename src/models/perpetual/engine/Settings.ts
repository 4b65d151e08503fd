import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
import type { ServerSetting } from '@/core/net/api/perpetualAnswers'
import { isUnanswered } from '@/core/net/isUnanswered'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { PERPETUAL } from '../PERPETUAL'
import { parseNum } from '../raw'

const { usd } = api.perpetual

/** The user's leverage and margin type for each contract. Orders get them, whatever the form shows. */
export class Settings {
  readonly loader = new Loader({
    ask: () => usd.fetchLeverageAll(),
    take: ({ data }) => this.takeAll(data),
    // An answer that comes before the contracts would be known, and hold for none of them.
    isWanted: () => Store.login && Object.keys(this.engine.deal).length > 0,
  })

  constructor(
    private readonly engine: Pick<PERPETUAL, 'forChart' | 'total' | 'deal'>,
    /** Positions and orders change with the settings. */
    private readonly onChange: () => void,
  ) {}

  /** A change of the user's own is newer than an answer under way. Without an answer nobody knows which setting holds. */
  async change(code: string, setting: ServerSetting, request: Promise<unknown>) {
    try {
      await request
    } catch (failure) {
      if (isUnanswered(failure)) {
        this.loader.forget()
        this.loader.load()
      }
      throw failure
    }
    this.loader.overtake()
    this.take(code, setting)
    this.loader.reload()
  }

  /** A form may have been left with the terms of a position. */
  restore(code: string) {
    if (this.loader.isKnown) this.take(code, {})
  }

  private takeAll(settings: ServerSetting[]) {
    const told = new Map(settings.map((setting) => [setting.symbol?.toUpperCase(), setting]))
    const areNew = this.engine.forChart.map(({ code }) => this.take(code, told.get(code) ?? {}))
    // With the first answer the lists come anyway.
    if (this.loader.isKnown && areNew.includes(true)) this.onChange()
  }

  /**
   * Stores a contract's settings, and returns whether they have changed. What the servers leave out stays as it is
   * known, and else as a new account has it.
   */
  private take(code: string, { leverageLevel, marginType }: ServerSetting): boolean {
    const [item, deal] = [this.engine.total[code], this.engine.deal[code]]
    const known = item?.config.setting
    const setting = {
      leverage: leverageLevel ?? known?.leverage ?? 1,
      marginType: marginType ?? known?.marginType ?? PERPETURL.MARGIN_TYPES.ISOLATE,
    }
    const leverage = deal?.risk.leverage
    deal?.updateRiskLeverage(setting.leverage)
    deal?.setMarginType(parseNum(setting.marginType))
    const isNew = leverage !== deal?.risk.leverage || known?.marginType !== setting.marginType
    item?.setConfig({ setting })
    return isNew
  }
}
