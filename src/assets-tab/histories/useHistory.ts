import { useRef, useState } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { PagedList, type PagedListOptions } from '@/core/lists/PagedList'

/**
 * The visible tab's list. Each tab has its own pages, and only the visible one loads or retries. A tab that
 * is selected again shows its earlier rows until its first page has reloaded.
 */
export function useHistory<Row>(tab: string, options: PagedListOptions<Row>) {
  const [lists] = useState(() => new Map<string, PagedList<Row>>())
  const list = lists.get(tab) ?? new PagedList(options)
  lists.set(tab, list)

  const lastShown = useRef(list)
  useWhileShown(
    () => {
      if (lastShown.current === list) list.open()
      else list.reload()
      lastShown.current = list
      return list.stop
    },
    { restartOn: list },
  )
  return list
}
