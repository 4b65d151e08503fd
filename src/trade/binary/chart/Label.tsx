import { memo } from 'react'
import { Text } from 'react-native-svg'
import { chartConfig } from './chartConfig'

const { fontSize, fontFamily, markColor } = chartConfig

type Props = { x: number; y: number; color?: string; children: string }

/** A text of the chart, centred on `x`, with its baseline at `y`. */
export const Label = memo(({ x, y, color = markColor, children }: Props) => (
  <Text x={x} y={y} fill={color} fontSize={fontSize} fontFamily={fontFamily} textAnchor="middle">
    {children}
  </Text>
))
