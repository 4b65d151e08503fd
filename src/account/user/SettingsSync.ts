import type { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import type { TradeSettings } from './TradeSettings'
import type { User } from './User'

const ratios = ['tp', 'sl'] as const
const asSent = ['overnight', 'confirmPlace', 'confirmClose', 'gameTouch', 'gameConfirm', 'gameBill'] as const
/** Confirmations that are on until the user switches them off. */
const onByDefault = [
  'spotConfirmPlace',
  'spotConfirmClose',
  'perpetualConfirmPlace',
  'perpetualConfirmClose',
] as const
const names = [...ratios, ...asSent, ...onByDefault]
const questions = ['confirmPlace', 'confirmClose', 'gameConfirm', ...onByDefault] as const

/**
 * Reads and saves the user's trade settings. The user's fields change only with what the server answers, except that a
 * confirmation is asked for as soon as it is switched on.
 */
export class SettingsSync {
  readonly settings: Loader<Partial<TradeSettings>>
  /** Ends with the last request that saves settings, however it went. */
  private saved: Promise<unknown> = Promise.resolve()
  private lastChange: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly user: User,
    life: Lifetime,
  ) {
    this.settings = new Loader({
      // Read while a save is under way, they could be the old ones.
      ask: () => this.saved.then(() => user.getSetting()),
      take: (answer) => this.take(answer),
      isWanted: () => Store.login,
      life,
    })
  }

  save(settings: Partial<TradeSettings>): Promise<is.Reply> {
    // An order may follow before the settings have been read back.
    const asked: Partial<TradeSettings> = {}
    for (const name of questions) if (settings[name]) asked[name] = true
    this.user.assign(asked)
    const data = Object.fromEntries(names.map((name) => [name, settings[name]]))
    const url = apiPaths.user.updateSetting
    const request = this.user.req.connect({ url, type: 'POST', data, animate: true, answer: is.reply })
    this.saved = Promise.allSettled([this.saved, request])
    // After a failure too: without a readable answer the server may have saved them.
    this.user.refreshSetting()
    return request
  }

  /**
   * The server takes all twelve settings at once, so unchanged ones must be sent with its current values.
   * Therefore saves run one at a time, and nothing is sent while the settings can't be read.
   */
  change(change: (current: TradeSettings) => Partial<TradeSettings>): Promise<is.Reply> {
    const { user } = this
    const save = this.lastChange.then(async () => {
      await this.settings.need()
      const current = Object.fromEntries(names.map((name) => [name, user[name]]))
      return user.updateSetting({ ...current, ...change(user) })
    })
    this.lastChange = save.catch(() => {})
    return save
  }

  private take(answer: Partial<TradeSettings>) {
    const { user } = this
    const settings: Partial<TradeSettings> = {}
    for (const name of ratios) settings[name] = answer[name] || user[name]
    for (const name of asSent) settings[name] = answer[name] ?? user[name]
    for (const name of onByDefault) settings[name] = answer[name] ?? true
    user.assign(settings)
  }
}
