import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import type { PlacedRow } from '../live/PlacedRow'
import { MinPieChart } from './MinPieChart'

const space = { height: 12 }

/** The product's last day, in the colour of its change. */
export const DayLine = observer(({ data }: { data: PlacedRow }) => {
  const { isUp, extra } = data.figures
  // The line arrives later than the prices, and must not move the name over it.
  if (!extra.dailyQuotesData) return <View style={space} />
  const color = isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
  return <MinPieChart data={extra.dailyQuotesData} color={extra.isClosed ? 'grey' : color} />
})
