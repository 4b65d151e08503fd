import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

const doubleTapTime = 500

/**
 * Covers a sheet, its buttons or a dialog for their first moment. They open under the finger: without this, the
 * second tap of a double tap on Buy sends an order that nobody has read, and one on Close All closes everything. It comes
 * back whenever `renewOn` changes.
 */
export function DoubleTapShield({ renewOn }: { renewOn?: unknown }) {
  /** The `renewOn` whose first moment is over. A new one is covered from its first frame. */
  const [rested, setRested] = useState<{ renewOn: unknown }>()
  useEffect(() => {
    const timer = setTimeout(() => setRested({ renewOn }), doubleTapTime)
    return () => {
      clearTimeout(timer)
      setRested(undefined)
    }
  }, [renewOn])
  if (rested && rested.renewOn === renewOn) return null
  // Android leaves out an empty view that may collapse.
  return <View collapsable={false} style={StyleSheet.absoluteFill} />
}
