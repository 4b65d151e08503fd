import { reaction } from 'mobx'
import { Core } from '@/core/Core'
import type { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { userDetail } from './answers'
import type { User } from './User'

const detailKey = '_user_detail'
const day = 86400000
const period = 10000

/** Loads the user's record from the server, and keeps a copy on the device for the next start. */
export class ProfileSync {
  /** Loads are numbered, so that an answer older than the one on screen is dropped. */
  private asked = 0
  private shown = 0
  /** The periodic refresh has found the app in the background, and waits for its return. */
  private isPaused = false

  constructor(
    private readonly user: User,
    private readonly life: Lifetime,
  ) {
    life.keep(
      reaction(
        () => Store.appState === 'active',
        (isActive) => isActive && this.update(this.isPaused),
      ),
    )
  }

  async update(isPeriodic: boolean): Promise<void> {
    if (isPeriodic) this.isPaused = Store.appState !== 'active'
    if (Store.appState !== 'active' || !Store.login || this.life.isOver) return
    const turn = ++this.asked
    await this.load(turn).catch(() => {})
    if (isPeriodic) this.life.later(`refresh ${turn}`, period, () => this.update(true))
  }

  async recall(): Promise<void> {
    try {
      const kept = await Storage.getItem(detailKey)
      if (kept && !this.shown && !this.life.isOver) this.user.assign(is.check(userDetail, JSON.parse(kept)))
    } catch {
      // The stored copy can't be read: the screens wait for the server.
    }
  }

  private async load(turn: number) {
    const { user: record } = await this.user.getUserDetailInfo()
    if (this.life.isOver || turn < this.shown) return
    this.shown = turn
    this.user.assign(record)
    Storage.setItem(detailKey, JSON.stringify(record), day).catch(() => {})
    Core.Launcher.user.wallet?.update()
  }
}
