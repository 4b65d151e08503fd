import { useWindowDimensions, View } from 'react-native'
import { lazyView } from '../lazyView'
import type { EchartOptions } from './EchartOptions'

type Props = {
  /** Another object builds the chart anew, so keep it for as long as the data stay. */
  options: EchartOptions
  width?: number
  height?: number
  /** Gets the category under the finger, and nothing beside the categories. */
  chartCategoryClick?: (category?: string) => void
  accessibilityLabel?: string
}

const Plot = lazyView(() => import('./Plot').then((file) => file.Plot))

/** A bar or line chart. Its room is kept while the library loads. */
export function Echart({ options, width, height = 400, chartCategoryClick, accessibilityLabel }: Props) {
  const window = useWindowDimensions()
  const size = { width: width ?? window.width, height }
  return (
    <View role="img" accessibilityLabel={accessibilityLabel} style={size}>
      <Plot options={options} onCategory={chartCategoryClick} {...size} />
    </View>
  )
}
