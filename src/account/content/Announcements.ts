import { action, makeObservable, observableRef } from 'mobx'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Coins } from './Coins'
import { FollowUps } from './FollowUps'

const lifetime = 86400000
const noticeTypes = [3, 4, 5, 7]

/** What this store reads of a banner; the home screen reads the rest. */
export type Banner = { sort: number } & Record<string, unknown>
export type Notice = {
  id: number | string
  title: string
  /** HTML. Too long to keep on the phone. */
  content: string
  time: number
  type: number
  /** Whether it is pinned. */
  top?: boolean | number
}

/** A kept list. One that can't be read makes room, so that the next try gets on. */
async function kept<Item>(key: string): Promise<Item[]> {
  const text = await Storage.getItem(key)
  try {
    const list = JSON.parse(text ?? '[]')
    if (Array.isArray(list)) return list
    throw new Error('No list')
  } catch (error) {
    await keep(key, [])
    throw error
  }
}

const keep = (key: string, list: unknown[]) =>
  Storage.setItem(key, JSON.stringify(list), lifetime).catch(() => {})

/** The banners with the prize pool, and the notices. Both refresh themselves a few times after each request. */
export class Announcements extends Coins {
  /** The banners in their order. */
  carousel: Banner[] = []
  notices: Notice[] = []
  /** The last answer about the prize pool; `data.poolPrize` is the prize. */
  binaryPrizePoolInfo: { data?: { poolPrize?: number } } = {}
  private readonly bannerRuns = new FollowUps('banners', (...flags) => this.updateCarousel(...flags))
  private readonly noticeRuns = new FollowUps('notices', (...flags) => this.updateNotices(...flags))

  constructor(req: Req) {
    super(req)
    makeObservable(this, {
      carousel: observableRef,
      notices: observableRef,
      doUpdateCarousel: action,
      doUpdateNotices: action,
    })
  }

  /** Loads the banners; `showStored` shows the kept ones meanwhile. */
  async updateCarousel(showStored = false, noFollowUp = false): Promise<void> {
    try {
      const stored = await kept<Banner>('carousel')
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
      const stored = await kept<Notice>('notice')
      if (showStored) this.doUpdateNotices(stored.map((notice) => this.withContent(notice)))
      const notices = await this.fetchNotices()
      if (!Array.isArray(notices)) return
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
    const request = { url: apiPaths.common.carousel, data: { action: 'carousel' } }
    return (await this.req.connect(request).catch(() => undefined))?.banners
  }

  async fetchNotices(): Promise<Notice[] | undefined> {
    const request = { url: apiPaths.common.notice, data: { type: noticeTypes.join(',') } }
    return (await this.req.connect(request).catch(() => undefined))?.notices
  }

  fetchBinaryPrizePoolInfo() {
    return this.req.connect<Announcements['binaryPrizePoolInfo']>({
      url: apiPaths.common.binaryPrizePoolInfo,
    })
  }

  doUpdateCarousel(carousel: Banner[]) {
    this.carousel = carousel
  }

  doUpdateNotices(notices: Notice[]) {
    this.notices = notices
  }

  /** A kept notice with the text it has in memory. */
  private withContent(notice: Notice): Notice {
    const content = this.notices.find(({ id }) => id === notice.id)?.content
    return content ? { ...notice, content } : notice
  }
}
