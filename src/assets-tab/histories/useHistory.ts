import { useRef, useState } from 'react'
import { useWhileShown } from '@/components/useWhileShown'
import { PagedList, type PagedListOptions } from '@/core/lists/PagedList'

/**
 * The list of the tab on show. Each tab has its own pages, and only the one on show loads or repeats a load. A tab
 * that is chosen again shows its earlier rows until its first page has come anew.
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
