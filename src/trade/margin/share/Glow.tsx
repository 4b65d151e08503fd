/*
 * Draws a radial gradient and three thin rings around one centre, sized from the width and height
 * it is given.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg'

type Props = { color: string; width: number; height: number }

/** Light and rings in the result's colour, behind the card's figures. */
export function Glow({ color, width, height }: Props) {
  // For a card of 374 by 437 the centre is at 187, 192.28. The middle ring's radius is then 187
  // and just touches the sides, while the outer one is cut off by them.
  const centre = { cx: width / 2, cy: height * 0.44 }
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={width} height={height}>
        <Defs>
          <RadialGradient id="tradeShareGlow">
            <Stop offset={0} stopColor={color} stopOpacity={0.26} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle {...centre} r={width * 0.62} fill="url(#tradeShareGlow)" />
        {[0.36, 0.5, 0.64].map((size) => (
          <Circle key={size} {...centre} r={width * size} fill="none" stroke={color} strokeOpacity={0.09} />
        ))}
      </Svg>
    </View>
  )
}
