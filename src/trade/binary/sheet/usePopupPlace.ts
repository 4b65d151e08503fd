import { useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { useLatest } from '@/components/useLatest'

/** After the keyboard has gone, the sheet settles. */
const settleTime = 200
const gap = 10

export type Coord = { top: number; left: number }

/** Screen position below the anchor, measured each time the pop-up opens; undefined before the first time. */
export function usePopupPlace(isOpen: boolean) {
  const anchor = useRef<View>(null)
  const [coord, setCoord] = useState<Coord>()
  const keyboard = useLatest(useKeyboardHeight())
  useEffect(() => {
    if (!isOpen) return
    const measure = () =>
      anchor.current?.measureInWindow((left, top, _, height) => setCoord({ left, top: top + height + gap }))
    const timer = setTimeout(measure, keyboard.current ? settleTime : 0)
    return () => clearTimeout(timer)
  }, [isOpen, keyboard])
  return { anchor, coord }
}
