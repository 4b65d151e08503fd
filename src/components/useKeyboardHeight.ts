/*
 * Keeps the height last reported by the platform in state, subscribing once on mount.
 */
import { useEffect, useState } from 'react'
import { onKeyboardChange } from '@/platform/keyboard'

/** The on-screen keyboard's height, or 0. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0)
  useEffect(() => onKeyboardChange(setHeight), [])
  return height
}
