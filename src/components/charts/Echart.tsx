import { useWindowDimensions, View } from 'react-native'
import { lazyView } from '../lazyView'
import type { EchartOptions } from './EchartOptions'

type Props = {
  /** A new object rebuilds the chart, so keep the same one while the data is unchanged. */
  options: EchartOptions
  width?: number
  height?: number
  /** Called with the category under the finger, or with undefined outside the categories. */
  chartCategoryClick?: (category?: string) => void
  accessibilityLabel?: string
}

const Plot = lazyView(() => import('./Plot').then((file) => file.Plot))

/** A bar or line chart. Its space is reserved while the library loads. */
export function Echart({ options, width, height = 400, chartCategoryClick, accessibilityLabel }: Props) {
  const window = useWindowDimensions()
  const size = { width: width ?? window.width, height }
  return (
    <View role="img" accessibilityLabel={accessibilityLabel} style={size}>
      <Plot options={options} onCategory={chartCategoryClick} {...size} />
    </View>
  )
}
