import { reaction } from 'mobx'
import { Core } from '@/core/Core'
import type { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { noteUser } from '@/core/net/currentLogin'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { type UserDetail, userDetail } from './answers'
import type { User } from './User'

/** The user's id is kept by itself, too: unlike the record it doesn't expire, and settings are stored under it. */
export const profileKeys = { detail: '_user_detail', id: '_user_id' }
const day = 86400000
const period = 10000

const isWanted = () => Store.appState === 'active' && Store.login

/** Loads the user's record from the server, and keeps a copy on the device for the next start. */
export class ProfileSync {
  readonly record: Loader<UserDetail>
  private refreshes = 0
  /** The periodic refresh has found the app in the background, and waits for its return. */
  private isPaused = false

  constructor(
    private readonly user: User,
    private readonly life: Lifetime,
  ) {
    this.record = new Loader({
      ask: async () => (await user.getUserDetailInfo()).user,
      take: (record) => {
        if (this.isOfAnother(record)) return Store.setLogin(false)
        // Of an account that the user has never had money on, the record may say nothing.
        const { contractMoney = 0, contractLucky = 0, contractGame = 0 } = user
        user.assign({ contractMoney, contractLucky, contractGame, ...record })
        const { userId } = record
        if (userId !== undefined) {
          noteUser(userId)
          Storage.setItem(profileKeys.id, JSON.stringify({ userId })).catch(() => {})
        }
        Storage.setItem(profileKeys.detail, JSON.stringify(record), day).catch(() => {})
        Core.Launcher.user.wallet?.update()
      },
      isWanted,
      life,
    })
    life.keep(
      reaction(
        () => Store.appState === 'active',
        (isActive) => isActive && this.update(this.isPaused),
      ),
    )
  }

  /** Loads the record, by default because something has changed at the server. */
  async update(isPeriodic: boolean, load = () => this.record.reload()): Promise<void> {
    if (isPeriodic) this.isPaused = Store.appState !== 'active'
    if (!isWanted()) return
    await load()
    const next = () => this.update(true, this.record.load)
    if (isPeriodic) this.life.later(`refresh ${++this.refreshes}`, period, next)
  }

  /** The app shares its cookie with the exchange's web pages, on which somebody else may have signed in. */
  private isOfAnother({ userId }: UserDetail) {
    const known = this.record.value?.userId
    return userId !== undefined && known !== undefined && String(userId) !== String(known)
  }

  async recall(): Promise<void> {
    try {
      const record = await Storage.getItem(profileKeys.detail)
      const kept = record ?? (await Storage.getItem(profileKeys.id))
      if (!kept || this.record.isKnown || this.life.isOver) return
      this.user.assign(is.check(userDetail, JSON.parse(kept)))
      if (record) this.record.recall()
    } catch {
      // The stored copy can't be read: the screens wait for the server.
    }
  }
}
