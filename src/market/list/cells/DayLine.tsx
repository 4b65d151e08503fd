import { observer } from 'mobx-react-lite'
import { ColorTheme } from '@/components/ColorTheme'
import type { PlacedRow } from '../live/PlacedRow'
import { MinPieChart } from './MinPieChart'

/** The product's last day, in the colour of its change. */
export const DayLine = observer(({ data }: { data: PlacedRow }) => {
  const { isUp, extra } = data.figures
  if (!extra.dailyQuotesData) return null
  const color = isUp ? ColorTheme.getUpColor() : ColorTheme.getDownColor()
  return <MinPieChart data={extra.dailyQuotesData} color={extra.isClosed ? 'grey' : color} />
})
