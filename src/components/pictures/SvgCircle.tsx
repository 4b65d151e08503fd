/*
 * Centres an icon on a round badge or, with `mask`, on a second disc inside it. Badge, disc and
 * icon follow the same `adaptive` switch, so they are scaled together or not at all.
 */
import { type ColorValue, StyleSheet, View } from 'react-native'
import { Screen } from '@/core/theme/Screen'
import { Svg, type SvgProps } from './Svg'

type Props = Pick<SvgProps, 'source' | 'fill' | 'stroke' | 'adaptive'> & {
  size?: number
  bgSize: number
  bgColor?: ColorValue
  /** Draws the icon in the colour of the badge, on a disc of its own colour. */
  mask?: boolean
}

/** An icon on a round badge. */
export function SvgCircle({
  size = 16,
  bgSize,
  bgColor,
  mask = false,
  adaptive = true,
  fill,
  stroke,
  ...rest
}: Props) {
  const disc = (diameter: number, backgroundColor?: ColorValue) => {
    const side = adaptive ? Screen.w(diameter) : diameter
    // Half the side already makes a circle; a larger radius looks the same.
    return [styles.disc, { width: side, height: side, borderRadius: side, backgroundColor }]
  }
  const icon = (colors: Pick<SvgProps, 'fill' | 'stroke'>) => (
    <Svg {...rest} {...colors} width={size} height={size} adaptive={adaptive} />
  )
  // The inner disc is a point smaller, which leaves a thin rim of `bgColor`. Only a colour that
  // was given is swapped, so an icon with just a stroke doesn't get a fill.
  return (
    <View style={disc(bgSize, bgColor)}>
      {mask ? (
        <View style={disc(bgSize - 1, fill ?? stroke)}>
          {icon({ fill: fill && bgColor, stroke: stroke && bgColor })}
        </View>
      ) : (
        icon({ fill, stroke })
      )}
    </View>
  )
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } })
