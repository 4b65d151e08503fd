/*
 * Draws a full background circle and, on top of it, one circle per section, of which a dash
 * pattern shows only the section's share and a rotation sets the start.
 */
import Svg, { Circle } from 'react-native-svg'
import { appTheme } from '@/core/theme/appTheme'

const { colors } = appTheme

type Section = { percentage: number; color?: string }

type Props = { radius: number; innerRadius: number; sections: Section[] }

/** Sections of a ring, one after the other from the top, each with its share in percent. */
export function Ring({ radius, innerRadius, sections }: Props) {
  const thickness = radius - innerRadius
  // A stroke is centred on its path, so radii of 60 and 51 need a circle of radius 55.5 with a
  // stroke of 9.
  const middle = (radius + innerRadius) / 2
  // The dash for a share is part of this length, and the gap after it is the whole length, so no
  // second dash appears.
  const length = 2 * Math.PI * middle
  const ring = { cx: radius, cy: radius, r: middle, fill: 'none', strokeWidth: thickness }
  // Adds up the shares before a section. After a first share of 25 the second starts at 25 * 3.6 -
  // 90 = 0 degrees, which is on the right, as -90 is the top.
  const startOf = (at: number) => sections.slice(0, at).reduce((sum, { percentage }) => sum + percentage, 0)
  // Also true when there are no sections.
  const isEmpty = sections.every(({ percentage }) => !percentage)
  return (
    <Svg width={2 * radius} height={2 * radius}>
      <Circle {...ring} stroke={isEmpty ? colors.grey4 : colors.background} />
      {sections.map(({ percentage, color }, at) => (
        <Circle
          // biome-ignore lint/suspicious/noArrayIndexKey: sections have no other name.
          key={at}
          {...ring}
          stroke={color}
          strokeDasharray={[(length * percentage) / 100, length]}
          transform={`rotate(${startOf(at) * 3.6 - 90} ${radius} ${radius})`}
        />
      ))}
    </Svg>
  )
}
