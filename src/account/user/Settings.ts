import { runInAction } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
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

  async getSetting(): Promise<Partial<TradeSettings> | undefined> {
    return (await this.req.connect({ url: paths.getSetting })).data
  }

  async refreshSetting(): Promise<void> {
    this.settingsTurn += 1
    const turn = this.settingsTurn
    const settings = await this.getSetting().catch(() => undefined)
    if (!settings || turn !== this.settingsTurn || this.life.isOver) return
    runInAction(() => {
      for (const name of ratios) this[name] = Number(settings[name]) || this[name]
      for (const name of asSent) if (name in settings) this[name] = settings[name]!
      for (const name of askedByDefault) this[name] = settings[name] !== false
    })
  }

  async updateSetting(settings: Partial<TradeSettings>) {
    const data = Object.fromEntries(names.map((name) => [name, settings[name]]))
    const answer = await this.req.connect({ url: paths.updateSetting, type: 'POST', data, animate: true })
    this.refreshSetting()
    return answer
  }
}
