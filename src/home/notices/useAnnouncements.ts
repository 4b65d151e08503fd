/*
 * Turns the shared notices into tabs and a sorted list for the chosen tab, and asks for a load
 * when the page opens.
 */
import { useEffect, useState } from 'react'
import type { Notice } from '@/account/content/answers'
import { Core } from '@/core/Core'
import { navigator } from '@/navigation/route/navigator'

const all = 0
const types = [1, 2, 3, 4, 5, 6, 7, 8]

/**
 * Equal pinning gives 0, so the time decides, newest first.
 */
const pinnedThenNewest = (a: Notice, b: Notice) => Number(!!b.top) - Number(!!a.top) || b.time - a.time

export function useAnnouncements() {
  const { app } = Core.Launcher
  const [position, setPosition] = useState(0)
  useEffect(() => void app.updateNotices(), [app])

  const tabs = [all, ...types.filter((type) => app.notices.some((notice) => notice.type === type))]
  // The chosen tab can vanish with its last notice; a position past the end then shows all.
  const shownType = tabs[position] ?? all
  return {
    loader: app.announcements.noticeFeed.loader,
    tabs,
    position: tabs.indexOf(shownType),
    notices: app.notices.filter(({ type }) => shownType === all || type === shownType).sort(pinnedThenNewest),
    handleTab: (index: number) => setPosition(index),
    handleBack() {
      navigator.goBack()
      app.updateNotices()
    },
  }
}
