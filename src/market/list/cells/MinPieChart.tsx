import { memo } from 'react'
import Svg, { Path } from 'react-native-svg'

type Props = { data?: number[]; color?: string; width?: number; height?: number }

const line = 1

/** The points as a line that fills the box, at most one point for each unit of its width. */
function lineOf(data: number[], width: number, height: number): string {
  const every = Math.max(1, Math.ceil(data.length / width))
  const points = data.filter(
    (value, at) => Number.isFinite(value) && (at % every === 0 || at === data.length - 1),
  )
  if (points.length < 2) return ''
  const [low, high] = [Math.min(...points), Math.max(...points)]
  const x = (at: number) => (at / (points.length - 1)) * width
  const y = (value: number) => line / 2 + ((high - value) / (high - low || 1)) * (height - line)
  return `M${points.map((value, at) => `${x(at).toFixed(1)} ${y(value).toFixed(1)}`).join('L')}`
}

/** A product's last day as a small line. */
export const MinPieChart = memo(({ data = [], color = 'grey', width = 60, height = 12 }: Props) => (
  <Svg width={width} height={height}>
    <Path d={lineOf(data, width, height)} stroke={color} strokeWidth={line} fill="none" />
  </Svg>
))
