import { runInAction } from 'mobx'
import { Core } from '@/core/Core'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Lifetime } from '../Lifetime'
import { kycRecord, loginPage, userDetail } from './answers'
import { type KycRecord, UserData } from './UserData'

const paths = apiPaths.user
const detailKey = '_user_detail'
const day = 86400000
const period = 10000

/** A picture to upload: a file of the phone, or the browser's own file object. */
export type Picture = { uri: string; type: string; name: string } | Blob

/** Keeps the user's record fresh. */
export class Profile extends UserData {
  protected readonly life = new Lifetime()
  /** Numbers the refreshes; an answer older than the one on screen is dropped. */
  private asked = 0
  private shown = 0

  constructor(protected readonly req: Req) {
    super()
  }

  /** Ends its timers; late answers change nothing any more. */
  dispose() {
    this.life.end()
  }

  /** Refreshes the record once, or every ten seconds until the app leaves the foreground. */
  async keepUpdate(periodic = false): Promise<void> {
    if (Store.appState !== 'active' || !Store.login || this.life.isOver) return
    this.asked += 1
    const turn = this.asked
    await this.refresh(turn).catch(() => {})
    if (periodic) this.life.later(`refresh ${turn}`, period, () => this.keepUpdate(true))
  }

  getUserDetailInfo() {
    return this.req.connect({ url: paths.getDetail, timeout: 10, answer: is.record({ user: userDetail }) })
  }

  /** Fills the screens with the last run's record until the server answers. */
  async recall(): Promise<void> {
    try {
      const kept = await Storage.getItem(detailKey)
      if (kept && !this.shown && !this.life.isOver) this.assign(is.check(userDetail, JSON.parse(kept)))
    } catch {
      // An unreadable copy is worth nothing.
    }
  }

  async checkKYCStatus(): Promise<KycRecord | undefined> {
    try {
      const { last } = await this.req.connect({
        url: paths.kycStatus,
        answer: is.record({ last: kycRecord }),
      })
      if (this.life.isOver) return undefined
      runInAction(() => {
        this.kycStatus = last
        this.kycLevel = last.kyc3Status === 1 ? 3 : 1
        this.isKyc = true
      })
      return last
    } catch {
      return undefined
    }
  }

  /** Where and when the user signed in, a page at a time. */
  async getLoginLog(query: { page?: number; rows?: number } = {}) {
    const asked = { page: 1, rows: 10, ...query }
    const { page, rows, total, data } = await this.req.connect({
      url: paths.loginHistory,
      data: asked,
      answer: loginPage,
      timeout: 10,
    })
    return { page, rows, total, data }
  }

  async uploadAvatar(image: Picture): Promise<void> {
    await this.req.connect({
      url: paths.uploadAvatar,
      type: 'POST',
      data: { image },
      file: true,
      animate: true,
    })
    await this.keepUpdate(true)
  }

  async updateNickname(username: string): Promise<void> {
    await this.req.connect({ url: paths.updateNickname, type: 'POST', data: { username }, animate: true })
    await this.keepUpdate(true)
  }

  private async refresh(turn: number) {
    const { user } = await this.getUserDetailInfo()
    if (this.life.isOver || turn < this.shown) return
    this.shown = turn
    this.assign(user)
    Storage.setItem(detailKey, JSON.stringify(user), day).catch(() => {})
    Core.Launcher.user.wallet?.update()
  }
}
