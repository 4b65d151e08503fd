import { useLayoutEffect, useRef, useState } from 'react'
import { type Insets, View } from 'react-native'
import { restKeys } from '@/platform/restKeys'
import { useLatest } from '../useLatest'
import { useFirstMoment } from './useFirstMoment'

type Props = {
  renewOn?: unknown
  time?: number
  /** What it covers takes no presses yet. */
  isOff?: boolean
  /** The hit slop of what it covers: it takes presses there, too. */
  slop?: Insets
}

/**
 * Covers a sheet, its buttons or a dialog for their first moment. They open under the finger: without this, the
 * second tap of a double tap on Buy sends an order that nobody has read, and one on Close All closes everything. It comes
 * back whenever `renewOn` changes. An impatient finger also taps on a button that is still off: when the missing figures
 * come and wake it up, it rests until the finger does.
 */
export function DoubleTapShield({ renewOn, time, isOff = false, slop = {} }: Props) {
  const [earlyTaps, setEarlyTaps] = useState(0)
  const { isFirstMoment, handleTap } = useFirstMoment(`${renewOn} ${earlyTaps}`, time)
  const isUp = isFirstMoment || isOff
  const handleTouch = () => {
    if (isOff) setEarlyTaps(earlyTaps + 1)
    return handleTap()
  }
  const cover = useRef<View>(null)
  const latest = useLatest(handleTouch)
  useLayoutEffect(
    () => (isUp && cover.current ? restKeys(cover.current, () => latest.current()) : undefined),
    [isUp, latest],
  )
  if (!isUp) return null
  const { top = 0, bottom = 0, left = 0, right = 0 } = slop
  return (
    <View
      ref={cover}
      // Android leaves out an empty view that may collapse.
      collapsable={false}
      style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }}
      onStartShouldSetResponder={handleTouch}
    />
  )
}
