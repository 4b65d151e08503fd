import i18next from 'i18next'
import type { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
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

/** Reads and saves the user's trade settings. The user's fields change only with what the server answers. */
export class SettingsSync {
  private turn = 0
  /** False before the first read, and between a save and the next read. */
  private isCurrent = false
  private lastSave: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly user: User,
    private readonly life: Lifetime,
  ) {}

  async read(): Promise<void> {
    const { user } = this
    const turn = ++this.turn
    const answer = await user.getSetting()
    if (!answer || turn !== this.turn || this.life.isOver) return
    this.isCurrent = true
    const settings: Partial<TradeSettings> = {}
    for (const name of ratios) settings[name] = answer[name] || user[name]
    for (const name of asSent) settings[name] = answer[name] ?? user[name]
    for (const name of onByDefault) settings[name] = answer[name] ?? true
    user.assign(settings)
  }

  async save(settings: Partial<TradeSettings>): Promise<is.Reply> {
    this.turn += 1
    this.isCurrent = false
    const data = Object.fromEntries(names.map((name) => [name, settings[name]]))
    const url = apiPaths.user.updateSetting
    try {
      return await this.user.req.connect({ url, type: 'POST', data, animate: true, answer: is.reply })
    } finally {
      // After a failure too: without a readable answer the server may have saved them.
      this.user.refreshSetting()
    }
  }

  /**
   * The server takes all twelve settings at once, so unchanged ones must be sent with its current values.
   * Therefore saves run one at a time, and nothing is sent while the settings can't be read.
   */
  change(change: (current: TradeSettings) => Partial<TradeSettings>): Promise<is.Reply> {
    const { user, life } = this
    const save = this.lastSave.then(async () => {
      if (!this.isCurrent && !life.isOver) await this.read()
      if (!this.isCurrent || life.isOver) throw new Error(i18next.t('network.loadFail'))
      const current = Object.fromEntries(names.map((name) => [name, user[name]]))
      return user.updateSetting({ ...current, ...change(user) })
    })
    this.lastSave = save.catch(() => {})
    return save
  }
}
