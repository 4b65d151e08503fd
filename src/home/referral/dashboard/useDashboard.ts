/*
 * Holds the state behind the referral dashboard: the open tab, the list shown on it, the figures
 * of the overview and the upgrade sheet. A choice of tab or list raises the press count, which is
 * part of the paged list's key and so starts the list again. A guest who has the screen in focus
 * is sent to the login.
 */
import { useEffect, useState } from 'react'
import { usePagedList } from '@/components/lists/usePagedList'
import { useScreenFocus } from '@/components/useScreenFocus'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { loadAccount } from '../loadAccount'
import { totalCommission } from '../referralFigures'
import { type ListName, type ReferralRow, referralLists } from './referralLists'
import { useUpgrade } from './useUpgrade'

/** The list that each tab opens on; the overview has none. */
const firstLists = [undefined, 'referee', 'team'] as const

/**
 * Kept in one object so that tab, list and count change in a single update. listName is missing on
 * the overview.
 */
type Choice = { page: number; listName?: ListName; presses: number }

export function useDashboard() {
  const { agent } = Core.Launcher.user
  // Undefined until the figures have arrived, which turns the total into "--" instead of a sum of
  // nothing.
  const known = agent?.areFiguresKnown ? agent : undefined
  // Presses are counted so that pressing the open tab reloads its list.
  const [{ page, listName, presses }, setChoice] = useState<Choice>({ page: 0, presses: 0 })
  const upgrade = useUpgrade()
  // The key also holds whether there is an agent: "2/false" becomes "2/true" when one appears, and
  // the list is loaded then.
  const list = usePagedList<ReferralRow>(
    {
      // Without an agent or a list the page is empty and no request is made.
      fetchPage: async (number) =>
        agent && listName ? referralLists[listName].fetchPage(agent, number) : { rows: [] },
      keyOf: ({ key }) => key,
      retries: false,
    },
    `${presses}/${!!agent}`,
  )

  // The hook must stay on the left: after "&&" it would run only for guests and break React's rule
  // of a fixed hook order.
  const isShownToGuest = useScreenFocus() && !Store.login
  useEffect(() => {
    if (isShownToGuest) navigator.replace('loginPage')
  }, [isShownToGuest])

  // The figures aren't polled; they are reloaded after every render.
  useEffect(loadAccount)

  return {
    page,
    listName,
    list,
    rows: list.rows,
    upgrade,
    figures: {
      total: known ? totalCommission(known) : '--',
      today: figure(known?.tcommission),
      invites: figure(known?.invites),
      deposit: figure(known?.deposit),
      trading: figure(known?.trading),
    },
    handleTab: (tab: number) => setChoice({ page: tab, listName: firstLists[tab], presses: presses + 1 }),
    // Unlike a tab, the list already shown is not reloaded when it is chosen again.
    handleList(name: ListName) {
      if (name !== listName) setChoice({ page, listName: name, presses: presses + 1 })
    },
  }
}
