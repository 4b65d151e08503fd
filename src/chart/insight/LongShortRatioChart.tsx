import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Echart } from '@/components/charts/Echart'
import { useLoadedValue } from '../useLoadedValue'
import { statistics } from './statistics'

/** `interval` is the step between two points, in hours. */
export function LongShortRatioChart({
  contract = 'BTC',
  interval = 1,
}: {
  contract?: string
  interval?: number
}) {
  const { t } = useTranslation()
  const options = useLoadedValue(
    useCallback(() => statistics.ratios(contract, interval), [contract, interval]),
  )
  return (
    <View style={styles.box}>
      {options && <Echart options={options} accessibilityLabel={t('coinGlass.ratio.title')} />}
    </View>
  )
}

const styles = StyleSheet.create({ box: { paddingBottom: 16 } })
