import { useLayoutEffect, useRef } from 'react'
import { type Insets, View } from 'react-native'
import { restKeys } from '@/platform/restKeys'
import { useScreenFocus } from '../useScreenFocus'
import { useFirstMoment } from './useFirstMoment'

type Props = {
  renewOn?: unknown
  /** The hit slop of what it covers: it takes presses there, too. */
  slop?: Insets
}

/**
 * Covers what has just come up under the finger, or come back with its page, for its first moment. Without this, the second
 * tap of a double tap on Buy sends an order that nobody has read. It comes back whenever `renewOn` changes.
 */
export function DoubleTapShield({ renewOn, slop = {} }: Props) {
  const isUp = useFirstMoment(`${renewOn} ${useScreenFocus()}`)
  const cover = useRef<View>(null)
  useLayoutEffect(() => (isUp && cover.current ? restKeys(cover.current) : undefined), [isUp])
  if (!isUp) return null
  const { top = 0, bottom = 0, left = 0, right = 0 } = slop
  return (
    <View
      ref={cover}
      // Android leaves out an empty view that may collapse.
      collapsable={false}
      style={{ position: 'absolute', zIndex: 1, top: -top, bottom: -bottom, left: -left, right: -right }}
    />
  )
}
