/*
 * Keeps the banners and notices as lists that MobX observes, and the prize pool beside them. An
 * update goes to a StoredFeed, which may first show the copy on the device, then asks through the
 * fetch method here and hands the list back to a doUpdate action. The prize pool has a loader of
 * its own, so its failure doesn't hold back the banners.
 */
import { action, makeObservable, observableRef } from 'mobx'
import { Loader } from '@/core/loading/Loader'
import { answerOf } from '@/core/net/answerOf'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { type Banner, banner, type Notice, notice, type PrizePool, prizePool } from './answers'
import { StoredFeed } from './StoredFeed'

const noticeTypes = [3, 4, 5, 7]

/** The banners, the prize pool and the notices. */
export class Announcements {
  /** The banners in their order. */
  carousel: Banner[] = []
  notices: Notice[] = []
  /** The last answer about the prize pool; `data.poolPrize` is the prize. */
  binaryPrizePoolInfo: PrizePool = {}
  readonly bannerFeed = new StoredFeed({
    key: 'carousel',
    item: banner,
    // Sorts a copy in ascending order, so sort values 2, 1 become 1, 2, and the answer itself
    // stays as it came.
    ask: async () => [...(await answerOf(this.fetchCarousel()))].sort((a, b) => a.sort - b.sort),
    show: (banners) => this.doUpdateCarousel(banners),
  })
  readonly noticeFeed = new StoredFeed({
    key: 'notice',
    item: notice,
    ask: () => answerOf(this.fetchNotices()),
    show: (notices) => this.doUpdateNotices(notices),
    // Only the stored copy loses its texts; the list on show keeps them.
    shorten: (notice) => ({ ...notice, content: '' }),
  })
  private readonly prizePool = new Loader({
    ask: () => this.fetchBinaryPrizePoolInfo(),
    take: (pool) => {
      this.binaryPrizePoolInfo = pool
    },
  })

  constructor(private readonly req: Req) {
    makeObservable(this, {
      carousel: observableRef,
      notices: observableRef,
      doUpdateCarousel: action,
      doUpdateNotices: action,
    })
  }

  /** Loads the banners, and the prize pool beside them. */
  updateCarousel(showStored?: boolean, noFollowUp?: boolean): Promise<void> {
    // Not awaited: the returned promise tells only about the banners. Follow-ups run inside the
    // feed and so don't ask for the prize again.
    this.prizePool.load()
    return this.bannerFeed.update(showStored, noFollowUp)
  }

  updateNotices(showStored?: boolean, noFollowUp?: boolean): Promise<void> {
    return this.noticeFeed.update(showStored, noFollowUp)
  }

  async fetchCarousel(): Promise<Banner[] | undefined> {
    // A failed request resolves with undefined here, and the feed's ask has to turn that into a
    // failure.
    const answer = is.record({ banners: is.list(banner) })
    const request = { url: apiPaths.common.carousel, data: { action: 'carousel' }, answer }
    return (await this.req.connect(request).catch(() => undefined))?.banners
  }

  async fetchNotices(): Promise<Notice[] | undefined> {
    const answer = is.record({ notices: is.list(notice) })
    const request = { url: apiPaths.common.notice, data: { type: noticeTypes.join(',') }, answer }
    return (await this.req.connect(request).catch(() => undefined))?.notices
  }

  /**
   * Unlike the two above, this lets a rejection through, because the loader needs it to try again.
   */
  fetchBinaryPrizePoolInfo() {
    return this.req.connect({ url: apiPaths.common.binaryPrizePoolInfo, answer: prizePool })
  }

  doUpdateCarousel(carousel: Banner[]) {
    this.carousel = carousel
  }

  doUpdateNotices(notices: Notice[]) {
    this.notices = notices
  }
}
