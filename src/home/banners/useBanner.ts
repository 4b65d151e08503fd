import { useEffect, useState } from 'react'
import type { Banner } from '@/account/content/answers'
import { Core } from '@/core/Core'
import { Storage } from '@/core/Storage'
import { TimeZone } from '@/core/time/TimeZone'
import { edition } from '@/platform/edition'
import { openBanner } from './openBanner'

export type LinkedBanner = Banner & { goDetail: () => void }

const storedUnder = '_popup_latest_date'

/** Today's date in UTC+8, as the local midnight of that date. */
const dayKey = () => TimeZone.getLocalTime(8).setHours(0, 0, 0, 0)
const isForThisApp = ({ platform }: Banner) => platform.split(',').some((tag) => tag === edition.bannerTag)

/** The carousel's banners, or the pop-up's until it is closed for the day. Call it from an observer. */
export function useBanner(isPopUp = false) {
  const [closingDay, setClosingDay] = useState(0)
  useEffect(() => {
    if (!isPopUp) return
    Storage.getItem(storedUnder).then(
      (kept) => setClosingDay((day) => day || Number(kept) || 0),
      () => {},
    )
  }, [isPopUp])

  const isShown = (banner: Banner) => !isPopUp || (!!banner.popUpUrl && closingDay !== dayKey())
  const data: LinkedBanner[] = Core.Launcher.app.carousel
    .filter((banner) => isForThisApp(banner) && isShown(banner))
    .map((banner) => ({ ...banner, goDetail: () => openBanner(banner) }))

  return {
    data,
    handleClosePopups() {
      const today = dayKey()
      setClosingDay(today)
      Storage.setItem(storedUnder, String(today)).catch(() => {})
    },
  }
}
