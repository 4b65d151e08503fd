import { StyleSheet, View } from 'react-native'
import { useFirstMoment } from './useFirstMoment'

/**
 * Covers a sheet, its buttons or a dialog for their first moment. They open under the finger: without this, the
 * second tap of a double tap on Buy sends an order that nobody has read, and one on Close All closes everything. It comes
 * back whenever `renewOn` changes.
 */
export function DoubleTapShield({ renewOn, time }: { renewOn?: unknown; time?: number }) {
  const { isFirstMoment, handleTap } = useFirstMoment(renewOn, time)
  if (!isFirstMoment) return null
  // Android leaves out an empty view that may collapse.
  return <View collapsable={false} style={StyleSheet.absoluteFill} onStartShouldSetResponder={handleTap} />
}
