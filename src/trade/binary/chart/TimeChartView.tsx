import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { MarketClosedBadge } from '@/chart/MarketClosedBadge'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import { chartConfig } from './chartConfig'
import { DragChart } from './DragChart'
import { LineChart } from './LineChart'
import { TimeChart } from './TimeChart'

const LoadingChart = observer(() =>
  TimeChart.isLoading ? (
    <ActivityIndicator size={60} color={appTheme.colors.grey5} style={styles.cover} />
  ) : null,
)

/** The live price line of the page's product, with its rounds and the user's bets. */
export const TimeChartView = observer(() => {
  const tracker = trackerOf(BinaryPanel.chart)
  const card = Core.Launcher.cfd.trade.chart[tracker?.detail.contractCode ?? '']
  return (
    <View style={styles.box}>
      <DragChart>{tracker && <LineChart tracker={tracker} />}</DragChart>
      <MarketClosedBadge hours={card?.config} />
      <LoadingChart />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { height: chartConfig.height, overflow: 'hidden' },
  cover: { position: 'absolute', inset: 0, pointerEvents: 'none' },
})
