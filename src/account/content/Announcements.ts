import { action, makeObservable, observableRef } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { type Banner, banner, type Notice, notice, type PrizePool, prizePool } from './answers'
import { FollowUps } from './FollowUps'

const lifetime = 86400000
const noticeTypes = [3, 4, 5, 7]

export type { Banner, Notice }

/** A list stored on the device. An unreadable one is cleared, so that the next try works. */
async function kept<Item>(key: string, item: is.Shape<Item>): Promise<Item[]> {
  const text = await Storage.getItem(key)
  try {
    return is.check(is.rows(item), JSON.parse(text ?? '[]'))
  } catch (error) {
    await keep(key, [])
    throw error
  }
}

const keep = (key: string, list: unknown[]) =>
  Storage.setItem(key, JSON.stringify(list), lifetime).catch(() => {})

/** The banners with the prize pool, and the notices. Both refresh themselves a few times after each request. */
export class Announcements {
  /** The banners in their order. */
  carousel: Banner[] = []
  notices: Notice[] = []
  /** The last answer about the prize pool; `data.poolPrize` is the prize. */
  binaryPrizePoolInfo: PrizePool = {}
  private readonly bannerRuns = new FollowUps('banners', (...flags) => this.updateCarousel(...flags))
  private readonly noticeRuns = new FollowUps('notices', (...flags) => this.updateNotices(...flags))

  constructor(private readonly req: Req) {
    makeObservable(this, {
      carousel: observableRef,
      notices: observableRef,
      doUpdateCarousel: action,
      doUpdateNotices: action,
    })
  }

  /** Loads the banners; `showStored` shows the stored ones meanwhile. */
  async updateCarousel(showStored = false, noFollowUp = false): Promise<void> {
    try {
      const stored = await kept('carousel', banner)
      if (showStored) this.doUpdateCarousel(stored)
      const banners = (await this.fetchCarousel()) ?? []
      this.binaryPrizePoolInfo = await this.fetchBinaryPrizePoolInfo()
      const sorted = [...banners].sort((a, b) => a.sort - b.sort)
      this.doUpdateCarousel(sorted)
      await keep('carousel', sorted)
    } catch {
      return this.bannerRuns.afterFailure(showStored)
    }
    if (!noFollowUp) this.bannerRuns.afterRun(showStored)
  }

  async updateNotices(showStored = false, noFollowUp = false): Promise<void> {
    try {
      const stored = await kept('notice', notice)
      if (showStored) this.doUpdateNotices(stored.map((notice) => this.withContent(notice)))
      const notices = await this.fetchNotices()
      if (!notices) return
      this.doUpdateNotices(notices)
      await keep(
        'notice',
        notices.map((notice) => ({ ...notice, content: '' })),
      )
    } catch {
      return this.noticeRuns.afterFailure(showStored)
    }
    if (!noFollowUp) this.noticeRuns.afterRun(showStored)
  }

  async fetchCarousel(): Promise<Banner[] | undefined> {
    const answer = is.record({ banners: is.rows(banner) })
    const request = { url: apiPaths.common.carousel, data: { action: 'carousel' }, answer }
    return (await this.req.connect(request).catch(() => undefined))?.banners
  }

  async fetchNotices(): Promise<Notice[] | undefined> {
    const answer = is.record({ notices: is.rows(notice) })
    const request = { url: apiPaths.common.notice, data: { type: noticeTypes.join(',') }, answer }
    return (await this.req.connect(request).catch(() => undefined))?.notices
  }

  fetchBinaryPrizePoolInfo() {
    return this.req.connect({ url: apiPaths.common.binaryPrizePoolInfo, answer: prizePool })
  }

  doUpdateCarousel(carousel: Banner[]) {
    this.carousel = carousel
  }

  doUpdateNotices(notices: Notice[]) {
    this.notices = notices
  }

  /** Notices are stored without their text; this adds the text that is in memory. */
  private withContent(notice: Notice): Notice {
    const content = this.notices.find(({ id }) => id === notice.id)?.content
    return content ? { ...notice, content } : notice
  }
}
