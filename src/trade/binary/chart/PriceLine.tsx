/*
 * Draws the price line, the fading area under it, the dots of ended rounds and a tag with the
 * newest price. Everything arrives as coordinates, and one path string serves both the line and
 * the outline of the area. The newest price is drawn last, and it also appears when the window
 * holds no points.
 */
import { useId } from 'react'
import { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { chartConfig } from './chartConfig'
import type { ChartData } from './chartDataOf'
import { keepTwoDecimal } from './keepTwoDecimal'
import { Label } from './Label'

const { areaWidth, yLabelWidth, foot, fontSize, halfFonSize, color, markColor, labelBackgroundColor } =
  chartConfig

/**
 * The dot is left out once the window ends at or before the newest point, but the price tag in the
 * right column stays. The box follows the dashed line so that it covers any part reaching into
 * that column.
 */
const NewestPrice = ({ x, y, price, isInWindow }: NonNullable<ChartData['lastPoint']>) => (
  <>
    {isInWindow && <Circle cx={x} cy={y} r={4} fill={color} />}
    <Path d={`M${x} ${y}H${areaWidth}`} stroke={color} strokeDasharray="3" />
    <Rect
      x={areaWidth}
      y={y - fontSize}
      width={yLabelWidth}
      height={2 * fontSize}
      fill={labelBackgroundColor}
    />
    <Label x={areaWidth + yLabelWidth / 2} y={y + halfFonSize}>
      {keepTwoDecimal(price)}
    </Label>
  </>
)

/** The line over its shaded area, with the ends of past rounds and the newest price. */
export function PriceLine({ pointXY, periodPoint, lastPoint }: ChartData) {
  // React's ids can contain characters such as colons, which are stripped to keep the `url(#…)`
  // reference plain. An id per instance keeps two charts from sharing a gradient.
  const shade = `shade${useId().replace(/\W/g, '')}`
  // Two points give `M0.0 20.0L2.2 25.5`. With no points just `M` is left, so both paths below are
  // guarded by `first`.
  const line = `M${pointXY.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`
  const [first] = pointXY
  return (
    <>
      <Defs>
        <LinearGradient id={shade} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color} stopOpacity={0.45} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      {first && <Path testID="price-line" d={line} stroke={color} strokeLinejoin="round" fill="none" />}
      {first && <Path d={`${line}V${foot}H${first.x}Z`} fill={`url(#${shade})`} />}
      {periodPoint.map(({ timestamp, x, y }) => (
        <Circle key={timestamp} testID="round-end" cx={x} cy={y} r={4} fill={markColor} />
      ))}
      {lastPoint && <NewestPrice {...lastPoint} />}
    </>
  )
}
