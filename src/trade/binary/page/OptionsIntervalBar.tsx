/*
 * Shows either the live line chart or a candle chart, depending on the interval name held in local
 * state. The main intervals are labels in a row, and the rest sit in a list that the last label
 * opens over the chart. The chosen name is turned into an index, which picks the kind of chart and
 * is passed on to the candle chart.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Chart } from '@/chart/Chart'
import { Backdrop } from '@/components/dialogs/Backdrop'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { chartConfig } from '../chart/chartConfig'
import { TimeChartView } from '../chart/TimeChartView'
import { IntervalLabel } from './IntervalLabel'

/** Keys under "options.time". Their order is that of the candle chart's indexes. */
const main = ['line', 'm15', 'h1', 'h4', 'd1']
const more = ['m1', 'm5', 'm30', 'h2', 'w1', 'M1']
const rowHeight = 35

/** The chart under its choice of intervals: the live line, or candles. */
export function OptionsIntervalBar() {
  const { t } = useTranslation()
  const [chosen, setChosen] = useState('line')
  const [isDisplay, setIsDisplay] = useState(false)
  // Position 0 is "line", the one falsy index, and it selects the time chart below. "h4" gives 3,
  // and "m5" gives 6 because the five main names come first. Moving a name within either array
  // changes the index that the candle chart receives.
  const index = [...main, ...more].indexOf(chosen)
  const isOfMore = more.includes(chosen)

  // Both rows share these labels. A pick also closes the list, which does nothing when the pick
  // was made in the main row.
  const labelOf = (name: string) => (
    <IntervalLabel
      key={name}
      text={t(`options.time.${name}`)}
      isChosen={name === chosen}
      onPress={() => {
        setChosen(name)
        setIsDisplay(false)
      }}
    />
  )
  // The last label takes the name of a chosen extra interval, so the choice stays visible once the
  // list is closed. The list comes after the backdrop in the tree, so it lies above it and its
  // labels can still be pressed.
  return (
    <View>
      <View role="tablist" style={styles.row}>
        {main.map(labelOf)}
        <IntervalLabel
          text={t(`options.time.${isOfMore ? chosen : 'more'}`)}
          isChosen={isOfMore}
          isOpen={isDisplay}
          onPress={() => setIsDisplay(!isDisplay)}
        />
      </View>
      <View style={styles.chart}>
        {index ? (
          <Chart type="binary" yv={Core.Launcher.cfd} panel={BinaryPanel} index={index} />
        ) : (
          <TimeChartView />
        )}
        {isDisplay && <Backdrop transparent onPress={() => setIsDisplay(false)} />}
        {isDisplay && (
          <View role="tablist" style={[styles.row, styles.list]}>
            {more.map(labelOf)}
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: rowHeight },
  chart: { height: chartConfig.height },
  list: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: appTheme.colors.grey2 },
})
