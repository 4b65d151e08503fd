import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const doubleTapTime = 500

/**
 * Covers a sheet, its buttons or a dialog for their first moment. They open under the finger: without this, the
 * second tap of a double tap on Buy sends an order that nobody has read, and one on Close All closes everything. It comes
 * back whenever `renewOn` changes.
 */
export function DoubleTapShield({ renewOn }: { renewOn?: unknown }) {
  const [isUp, setIsUp] = useState(true)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `renewOn` is there to run the effect again.
  useEffect(() => {
    setIsUp(true)
    const timer = setTimeout(() => setIsUp(false), doubleTapTime)
    return () => clearTimeout(timer)
  }, [renewOn])
  // Android leaves out an empty view that may collapse.
  return isUp ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null
}
