import { useEffect, useRef, useState } from 'react'
import { useScreenFocus } from '@/components/useScreenFocus'
import { PopUpStore } from '@/core/PopUpStore'
import { Store } from '@/core/Store'
import { useBanner } from './useBanner'

/** How long one picture can keep the others waiting. Milliseconds. */
const patience = 5000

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
  /** From now on, those that have come needn't wait for the others. */
  const [isLate, setIsLate] = useState(false)
  const shown = data.filter(({ popUpUrl }) => pictures[popUpUrl])
  const isWaiting = isFocused && !(isLate && shown.length)
  const awaited = isWaiting ? data.flatMap(({ popUpUrl }) => (popUpUrl in pictures ? [] : popUpUrl)) : []
  const isAwaited = awaited.length > 0
  const hasBanners = isFocused && !isAwaited && shown.length > 0
  const isDue = hasBanners && !Store.loading

  useEffect(() => {
    if (isFocused) {
      hasOpened.current = false
      return
    }
    PopUpStore.setIsOpen(false)
    // The next visit asks again for what has failed.
    setPictures((known) => Object.fromEntries(Object.entries(known).filter(([, hasCome]) => hasCome)))
    setIsLate(false)
  }, [isFocused])

  useEffect(() => {
    if (!isAwaited) return
    const timer = setTimeout(() => setIsLate(true), patience)
    return () => clearTimeout(timer)
  }, [isAwaited])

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
