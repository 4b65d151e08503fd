import { useEffect, useRef, useState } from 'react'
import { useScreenFocus } from '@/components/useScreenFocus'
import { PopUpStore } from '@/core/PopUpStore'
import { Store } from '@/core/Store'
import { useBanner } from './useBanner'

/**
 * The pop-up opens once each time the home tab comes to the front, until the user closes it for the day. It waits for
 * its pictures, and leaves out those that don't come: an empty card would cover the page for nothing.
 */
export function useDailyPopUp() {
  const { data, handleClosePopups } = useBanner(true)
  const isFocused = useScreenFocus()
  const hasOpened = useRef(false)
  /** Whether each picture that is no longer awaited has come. */
  const [pictures, setPictures] = useState<Record<string, boolean>>({})
  const awaited = isFocused ? data.flatMap(({ popUpUrl }) => (popUpUrl in pictures ? [] : popUpUrl)) : []
  const shown = data.filter(({ popUpUrl }) => pictures[popUpUrl])
  const hasBanners = isFocused && !awaited.length && shown.length > 0
  const isDue = hasBanners && !Store.loading

  useEffect(() => {
    if (isFocused) {
      hasOpened.current = false
      return
    }
    PopUpStore.setIsOpen(false)
    // The next visit asks again for what has failed.
    setPictures((known) => Object.fromEntries(Object.entries(known).filter(([, hasCome]) => hasCome)))
  }, [isFocused])

  useEffect(() => {
    if (!isDue || hasOpened.current) return
    hasOpened.current = true
    PopUpStore.setIsOpen(true)
  }, [isDue])

  return {
    data: shown,
    awaited,
    isVisible: hasBanners && PopUpStore.isOpen,
    handlePicture: (url: string, hasCome: boolean) => setPictures((known) => ({ ...known, [url]: hasCome })),
    handleClose() {
      PopUpStore.setIsOpen(false)
      handleClosePopups()
    },
  }
}
