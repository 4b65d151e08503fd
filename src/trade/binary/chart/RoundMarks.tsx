/*
 * Draws up to two vertical posts, each ending in a ring below the price band: one holds a flag,
 * the other a number of seconds. Either is skipped when its point is undefined, independently of
 * the other.
 */
import { memo } from 'react'
import { Circle, Path } from 'react-native-svg'
import { chartConfig } from './chartConfig'
import type { ChartData } from './chartDataOf'
import { Label } from './Label'

const { foot, halfFonSize, color, markColor, background } = chartConfig
const ringY = foot + 12

/**
 * The ring is filled with the background colour, so its content has to be drawn after the post.
 */
const Post = memo(({ x, tint }: { x: number; tint: string }) => (
  <>
    <Path d={`M${x} 0V${foot}`} stroke={tint} strokeWidth={2} />
    <Circle cx={x} cy={ringY} r={10} stroke={tint} strokeWidth={1.5} fill={background} />
  </>
))

/**
 * Relative steps trace a notched flag on a pole, 9.5 wide and 11 high, which fits inside the ring
 * of radius 10.
 */
const flagAt = (x: number) => `M${x - 4} ${ringY - 5}h9.5l-2.5 3.2l2.5 3.2h-8.2v4.6h-1.3z`

/** Where the running round settles, and the countdown to the last moment for a bet. */
export const RoundMarks = ({ deliveryPoint, buyLimitPoint }: ChartData) => (
  <>
    {deliveryPoint && (
      <>
        <Post x={deliveryPoint.x} tint={color} />
        <Path d={flagAt(deliveryPoint.x)} fill={color} />
      </>
    )}
    {buyLimitPoint && (
      <>
        <Post x={buyLimitPoint.x} tint={markColor} />
        <Label x={buyLimitPoint.x} y={ringY + halfFonSize}>
          {String(buyLimitPoint.count).padStart(2, '0')}
        </Label>
      </>
    )}
  </>
)
