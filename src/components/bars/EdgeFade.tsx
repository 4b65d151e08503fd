/*
 * Covers its parent with a horizontal gradient that is coloured only at its two ends and lets
 * touches through to the row below.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { hexa } from '@/core/theme/hexa'

const stops = 22

/** Lets both ends of a scrolling row fade into a colour. */
export function EdgeFade({ color }: { color: string }) {
  const clear = hexa(color, 0)
  // The remainder is 0 only for the first and last of the 22 stops, so each fade takes up 1/21 of
  // the width.
  const colors = Array.from({ length: stops }, (_, at) => (at % (stops - 1) ? clear : color))
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <LinearGradient
        colors={colors as [string, string]}
        start={[0, 0]}
        end={[1, 0]}
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}
