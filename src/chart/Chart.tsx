import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazyView } from '@/components/lazyView'
import { MarketClosedBadge } from './MarketClosedBadge'
import { Feature } from './settings/Feature'
import { IndicatorSetting } from './settings/IndicatorSetting'
import { useChart } from './useChart'
import type { ChartSource } from './view/ChartSource'
import { useFullScreen } from './view/useFullScreen'

type Props = ChartSource & {
  /** The page shows the chart alone. */
  fullScreen?: boolean
  setFullScreen?: (isOn: boolean) => void
}

const ChartFrame = lazyView(() => import('./view/ChartFrame').then((file) => file.ChartFrame))
// The product pages are fetched ahead of the first press, and the charting library with them.
ChartFrame.prepare().catch(() => {})

/** The candlestick chart of a panel's product. It fills its box. */
export const Chart = observer((props: Props) => {
  const { type, yv, panel, index, fullScreen = false, setFullScreen } = props
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are all that a source has.
  const source: ChartSource = useMemo(() => props, [type, yv, panel, index])
  const chart = useChart(source)
  useFullScreen(fullScreen, setFullScreen)

  if (!chart.hasProduct) return null
  return (
    <View style={[styles.box, !fullScreen && { minHeight: type === 'binary' ? 400 : 470 }]}>
      <ChartFrame
        key={`${chart.returns} ${fullScreen}`}
        source={source}
        fullScreen={fullScreen}
        onFullScreen={(isOn) => setFullScreen?.(isOn)}
      />
      <View collapsable={false} style={styles.scrollStrip} />
      {!fullScreen && <View collapsable={false} style={styles.backStrip} />}
      <IndicatorSetting />
      <Feature />
      <MarketClosedBadge hours={chart.hours} />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { flex: 1 },
  // Takes the touches on the price axis, so that a finger there scrolls the screen.
  scrollStrip: { position: 'absolute', top: 40, right: 0, bottom: 58, width: 60 },
  // The chart page captures its touches, so this strip keeps the edge free for the back swipe.
  backStrip: { position: 'absolute', top: 40, left: 0, bottom: 58, width: 20 },
})
