/*
 * Loads the long and short shares of a contract and draws them as a chart. The loader holds the
 * raw records and the chart options are derived from them, so a new interval first resamples the
 * records at hand and then the fresh ones when they arrive.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Echart } from '@/components/charts/Echart'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { useLoader } from '@/components/useLoader'
import { ratioOptions } from './ratioOptions'
import { statistics } from './statistics'

type Props = {
  contract?: string
  /** The step between two points, in hours. */
  interval?: number
}

export const LongShortRatioChart = observer(({ contract = 'BTC', interval = 1 }: Props) => {
  const { t } = useTranslation()
  const records = useLoader(() => statistics.ratios(contract), contract)
  const { value } = records
  // Without a value no options are built, and the chart below is left out.
  const options = useMemo(() => value && ratioOptions(value, interval), [value, interval])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another interval also brings the latest hours.
  useEffect(() => void records.load(), [records, interval])
  return (
    <View style={styles.box}>
      <WhenKnown loader={records}>
        {options && <Echart options={options} accessibilityLabel={t('coinGlass.ratio.title')} />}
      </WhenKnown>
    </View>
  )
})

const styles = StyleSheet.create({ box: { paddingBottom: 16 } })
