/*
 * Draws a dot for each bet in the window, and crosshairs with a price and time box for the bets
 * that are held. The dots come from the chart data, while the held ones are looked up by timestamp
 * in the tracker's `showBetRecord`. The details are painted after the dots and so lie over them.
 */
import { observer } from 'mobx-react-lite'
import { Circle, Path, Rect } from 'react-native-svg'
import { ColorTheme } from '@/components/ColorTheme'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { chartConfig } from './chartConfig'
import type { ChartData } from './chartDataOf'
import { keepTwoDecimal } from './keepTwoDecimal'
import { Label } from './Label'

const { areaWidth, foot, fontSize, halfFonSize, color, fallColor, markColor } = chartConfig
const boxWidth = 60
/** The details box of a touched bet starts this many seconds after the bet. */
const boxDelay = 5

/**
 * Takes seconds, which may have a fraction, and reads the clock in the device's own time zone.
 */
function deviceTime(timestamp: number) {
  const time = new Date(timestamp * 1000)
  return [time.getHours(), time.getMinutes(), time.getSeconds()].join(':')
}

/**
 * `x` is the left edge of the box, already moved right by the caller, and `y` is the height of the
 * bet's price. At a font size of 10 the box runs from y - 16 to y + 14, with baselines at y - 4
 * and y + 8. The crosshairs come first so that the box covers their crossing.
 */
function BetDetails({ x, y, price, timestamp, buy }: ChartData['betPoint'][number]) {
  const middle = x + boxWidth / 2
  return (
    <>
      <Path d={`M${middle} 0V${foot}M0 ${y}H${areaWidth}`} stroke={markColor} strokeWidth={1.5} />
      <Rect
        x={x}
        y={y - 4 * halfFonSize}
        width={boxWidth}
        height={3 * fontSize}
        fill={buy ? color : fallColor}
      />
      <Label x={middle} y={y - halfFonSize}>
        {keepTwoDecimal(price)}
      </Label>
      <Label x={middle} y={y + 2 * halfFonSize}>
        {deviceTime(timestamp)}
      </Label>
    </>
  )
}

/** The user's bets, and price and time of the one under the finger. */
export const BetMarks = observer(({ betPoint, secondWidth }: Pick<ChartData, 'betPoint' | 'secondWidth'>) => {
  // Without a tracker the empty object matches no bet. The keys are timestamps, so bets with an
  // equal timestamp open together.
  const held = trackerOf(BinaryPanel.chart)?.showBetRecord ?? {}
  const { rise, fall } = ColorTheme.riseFallTheme
  return (
    <>
      {betPoint.map(({ id, x, y, buy }) => (
        <Circle key={id} testID="bet-mark" cx={x} cy={y} r={4} fill={buy ? rise : fall} />
      ))}
      {betPoint
        .filter(({ timestamp }) => timestamp in held)
        .map((bet) => (
          <BetDetails key={bet.id} {...bet} x={bet.x + boxDelay * secondWidth} />
        ))}
    </>
  )
})
