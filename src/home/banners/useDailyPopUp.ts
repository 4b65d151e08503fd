import { useEffect, useRef } from 'react'
import { useScreenFocus } from '@/components/useScreenFocus'
import { PopUpStore } from '@/core/PopUpStore'
import { Store } from '@/core/Store'
import { useBanner } from './useBanner'

/** The pop-up opens once each time the home tab comes to the front, until the user closes it for the day. */
export function useDailyPopUp() {
  const { data, handleClosePopups } = useBanner(true)
  const isFocused = useScreenFocus()
  const hasOpened = useRef(false)
  const hasBanners = isFocused && data.length > 0
  const isDue = hasBanners && !Store.loading

  useEffect(() => {
    if (isFocused) hasOpened.current = false
    else PopUpStore.setIsOpen(false)
  }, [isFocused])

  useEffect(() => {
    if (!isDue || hasOpened.current) return
    hasOpened.current = true
    PopUpStore.setIsOpen(true)
  }, [isDue])

  return {
    data,
    isVisible: hasBanners && PopUpStore.isOpen,
    handleClose() {
      PopUpStore.setIsOpen(false)
      handleClosePopups()
    },
  }
}
