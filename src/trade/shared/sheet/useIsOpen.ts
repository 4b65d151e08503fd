import { useCallback } from 'react'
import { useIsMounted } from '@/components/useIsMounted'
import { sheetEdge } from './sheetEdge'

/**
 * Tells after a request whether the page of the order sheet is still open. Whoever has closed it has given up waiting. It is
 * closed from the press on, not from the end of the slide.
 */
export function useIsOpen() {
  const isMounted = useIsMounted()
  return useCallback(() => isMounted() && sheetEdge.top !== undefined, [isMounted])
}
