import { useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'

/** The sheet settles after the keyboard has gone. */
const settleTime = 200
const gap = 10

export type Coord = { top: number; left: number }

/** Screen position below the anchor, measured each time the pop-up opens; undefined before the first time. */
export function usePopupPlace(isOpen: boolean) {
  const anchor = useRef<View>(null)
  const [coord, setCoord] = useState<Coord>()
  useEffect(() => {
    if (!isOpen) return
    const measure = () =>
      anchor.current?.measureInWindow((left, top, _, height) => setCoord({ left, top: top + height + gap }))
    const timer = setTimeout(measure, settleTime)
    return () => clearTimeout(timer)
  }, [isOpen])
  return { anchor, coord }
}
