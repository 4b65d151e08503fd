import { reaction } from 'mobx'
import type { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { currentLogin, LoginEnded } from '@/core/net/currentLogin'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { isInFront } from '@/core/timing/whileInFront'
import { onOtherTabsWrite } from '@/platform/otherTabs'
import { TradeSettings } from './TradeSettings'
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
/** Written after each change, for the other tabs. */
const changeKey = '_user_settings_changed'
const questions = ['confirmPlace', 'confirmClose', 'gameConfirm', ...onByDefault] as const

/**
 * Reads and saves the user's trade settings. The user's fields change only with what the server answers, except that a
 * confirmation is asked for as soon as it is switched on.
 */
export class SettingsSync {
  readonly settings: Loader<Partial<TradeSettings>>
  /** Ends with the last change, however it went. */
  private changed: Promise<unknown> = Promise.resolve()
  /** The changes under way, of which the first failure counts. */
  private changing?: Promise<unknown>

  constructor(
    private readonly user: User,
    life: Lifetime,
  ) {
    this.settings = new Loader({
      // Read while a change is under way, they could be the old ones.
      ask: () => this.changed.then(() => user.getSetting()),
      take: (answer) => user.assign(this.read(answer)),
      isWanted: () => Store.login,
      life,
    })
    // An order takes its stop-loss from them, and the user may have changed it on another device or in another tab.
    life.keep(reaction(isInFront, (isBack) => isBack && this.settings.reload()))
    life.keep(onOtherTabsWrite(changeKey, () => this.settings.reload()))
  }

  /** For an order. Rejects also when a change under way fails: the user counts on what they have just chosen. */
  async need(): Promise<void> {
    await Promise.all([this.changing, this.settings.need({ animate: true })])
  }

  save(settings: Partial<TradeSettings>): Promise<is.Reply> {
    return this.follow(settings, this.send(settings))
  }

  /**
   * The server takes all twelve settings at once, so unchanged ones must be sent with its current values.
   * Therefore changes run one at a time, and nothing is sent while the settings can't be read.
   */
  change(change: (current: TradeSettings) => Partial<TradeSettings>): Promise<is.Reply> {
    const { user } = this
    const isSameUser = currentLogin()
    const request = this.changed.then(async () => {
      if (!isSameUser()) throw new LoginEnded()
      const current = this.read(await user.getSetting())
      return this.send({ ...current, ...change(current) })
    })
    return this.follow(change(user), request)
  }

  private send(settings: Partial<TradeSettings>) {
    const data = Object.fromEntries(names.map((name) => [name, settings[name]]))
    const url = apiPaths.user.updateSetting
    return this.user.req.connect({ url, type: 'POST', data, animate: true, answer: is.reply })
  }

  /** Lets the loader wait for the request. An order may come first: a confirmation that is switched on holds at once. */
  private follow(settings: Partial<TradeSettings>, request: Promise<is.Reply>) {
    const asked: Partial<TradeSettings> = {}
    for (const name of questions) if (settings[name]) asked[name] = true
    this.user.assign(asked)
    this.changed = Promise.allSettled([this.changed, request])
    const changing = Promise.all([this.changing, request])
    const end = () => {
      if (this.changing === changing) this.changing = undefined
    }
    this.changing = changing
    changing.then(end, end)
    this.changed.then(() => Storage.setItem(changeKey, true))
    // After a failure too: without a readable answer the server may have saved them.
    this.settings.overtake()
    this.settings.reload()
    return request
  }

  /** What the answer leaves out stays as it is. */
  private read(answer: Partial<TradeSettings>): TradeSettings {
    const { user } = this
    const settings = new TradeSettings()
    for (const name of ratios) settings[name] = answer[name] || user[name]
    for (const name of asSent) settings[name] = answer[name] ?? user[name]
    for (const name of onByDefault) settings[name] = answer[name] ?? true
    return settings
  }
}
