import i18next from 'i18next'
import { runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { tradeSettings } from './answers'
import { Profile } from './Profile'
import type { TradeSettings } from './UserData'

const paths = apiPaths.user

const ratios = ['tp', 'sl'] as const
const asSent = ['overnight', 'confirmPlace', 'confirmClose', 'gameTouch', 'gameConfirm', 'gameBill'] as const
/** Whoever has never set these wants to be asked. */
const askedByDefault = [
  'spotConfirmPlace',
  'spotConfirmClose',
  'perpetualConfirmPlace',
  'perpetualConfirmClose',
] as const
const names = [...ratios, ...asSent, ...askedByDefault]

/** The trade settings as the server keeps them. The store takes them from there only. */
export class Settings extends Profile {
  private settingsTurn = 0
  /** Not before the first read, nor between a save and the next read. */
  private areSettingsCurrent = false
  private lastSave: Promise<unknown> = Promise.resolve()

  async getSetting(): Promise<Partial<TradeSettings>> {
    return (await this.req.connect({ url: paths.getSetting, answer: is.data(tradeSettings) })).data
  }

  async refreshSetting(): Promise<void> {
    await this.readSettings().catch(() => {})
  }

  async updateSetting(settings: Partial<TradeSettings>) {
    this.settingsTurn += 1
    this.areSettingsCurrent = false
    const data = Object.fromEntries(names.map((name) => [name, settings[name]]))
    const answer = await this.req.connect({
      url: paths.updateSetting,
      type: 'POST',
      data,
      animate: true,
      answer: is.reply,
    })
    this.refreshSetting()
    return answer
  }

  /**
   * Saves some settings. The server takes all twelve at once, so the others must be what it keeps: saves go one after
   * the other, and nothing is sent while the settings can't be read.
   */
  changeSettings(change: (current: TradeSettings) => Partial<TradeSettings>) {
    const save = this.lastSave.then(async () => {
      if (!this.areSettingsCurrent && !this.life.isOver) await this.readSettings()
      if (!this.areSettingsCurrent || this.life.isOver) throw new Error(i18next.t('network.loadFail'))
      const current = Object.fromEntries(names.map((name) => [name, this[name]]))
      return this.updateSetting({ ...current, ...change(this) })
    })
    this.lastSave = save.catch(() => {})
    return save
  }

  private async readSettings(): Promise<void> {
    this.settingsTurn += 1
    const turn = this.settingsTurn
    const settings = await this.getSetting()
    if (!settings || turn !== this.settingsTurn || this.life.isOver) return
    this.areSettingsCurrent = true
    runInAction(() => {
      for (const name of ratios) this[name] = settings[name] || this[name]
      for (const name of asSent) this[name] = settings[name] ?? this[name]
      for (const name of askedByDefault) this[name] = settings[name] ?? true
    })
  }
}
