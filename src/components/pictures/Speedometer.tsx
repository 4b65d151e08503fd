import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { appTheme } from '@/core/theme/appTheme'
import { gaugeAngle } from './gaugeAngle'
import { Svg } from './Svg'

type Props = {
  /** The pointer's position, from 0 to 100. */
  rate?: number
  outerDiameter?: number
  innterDiameter?: number
  maskHeight?: number
  pointerSize?: number
  colors?: [string, string, ...string[]]
  /** The page's background colour, used to mask everything but the arc. */
  backgroundColor?: string
  children?: ReactNode
}

const circle = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 })

/** A gauge: an arc in a gradient, a pointer on it and labels inside. */
export function Speedometer({
  rate,
  outerDiameter = 100,
  innterDiameter = 82,
  maskHeight = 40,
  pointerSize = 9,
  colors = ['#CB2034', '#1579C0'],
  backgroundColor = '#292929',
  children,
}: Props) {
  const thickness = (outerDiameter - innterDiameter) / 2
  const turn = { transform: [{ rotate: `${gaugeAngle(rate, outerDiameter, maskHeight)}deg` }] }
  const tip = { left: (outerDiameter - pointerSize) / 2, top: -pointerSize / 8 }
  return (
    <View style={{ width: outerDiameter, height: outerDiameter }}>
      <LinearGradient colors={colors} start={[0, 0]} end={[1, 0]} style={circle(outerDiameter)} />
      <View style={[styles.band, { height: maskHeight + 1, backgroundColor }]} />
      <View
        style={[styles.part, circle(innterDiameter), { left: thickness, top: thickness, backgroundColor }]}
      />
      <View style={[StyleSheet.absoluteFill, turn]}>
        <View style={[styles.part, tip, styles.pointer]}>
          <Svg source={Svgs.other.down} width={pointerSize} adaptive={false} fill={appTheme.colors.black} />
        </View>
      </View>
      <View style={[styles.part, { top: thickness, width: outerDiameter }]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  part: { position: 'absolute' },
  // Wider by a point, so that no edge of the circle shines through.
  band: { position: 'absolute', bottom: -1, left: -1, right: -1 },
  pointer: { transform: [{ scaleY: 1.5 }] },
})
