/*
 * Draws the store's days as bars and writes the touched day's result above them. The dates and day
 * data become chart options; a tap on a bar comes back as a category, which is that day's date and
 * looks up its net income. When there are no options, the area shows an empty box, an offer to
 * retry, or nothing while loading.
 */
import { observer } from 'mobx-react-lite'
import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { DailyProfit } from '@/account/DailyProfit'
import { Echart } from '@/components/charts/Echart'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { Text } from '@/components/text/Text'
import { useColorTheme } from '@/components/useColorTheme'
import { useLatest } from '@/components/useLatest'
import { tellFailure } from '@/core/net/tellFailure'
import { figure } from '@/core/numbers/figure'
import { assetStyles, gutter } from '../assetStyles'
import { signColor } from '../signColor'
import { dailyBars } from './dailyBars'

/**
 * Also part of the box height, 220 + 20 = 240, so the block keeps its size whichever state it
 * shows.
 */
const chartHeight = 220

/** The period as bars, under a line that shows the touched day's result. */
export const DayilyProfitAndLossChart = observer(({ store }: { store: DailyProfit }) => {
  const { t } = useTranslation()
  const { width } = useWindowDimensions()
  const { riseFallTheme } = useColorTheme()
  const { ascDates, indexedBettingProfit: days, isLoading } = store
  // The tap handler reads the list through this, so a handler held from an earlier render still
  // records the current list.
  const dates = useLatest(ascDates)
  /** A selected day is valid only for the data in which it was selected. */
  const [choice, setChoice] = useState<{ date?: string; among: string[] }>()
  // Compares the arrays by identity, not by content. A new list drops the selection without an
  // effect to reset it, while a refresh that keeps the same array keeps the selected day.
  const date = choice?.among === ascDates ? choice.date : undefined
  const netIncome = date ? days[date]?.netIncome : undefined

  // A tap changes `choice` and none of these dependencies, so the options stay the same object and
  // the chart is not given new ones for it.
  const options = useMemo(
    () =>
      dailyBars(
        ascDates.map((each) => ({ date: each, ...days[each] })),
        riseFallTheme,
      ),
    [ascDates, days, riseFallTheme],
  )

  // A failed retry is reported here, as nothing else handles the promise.
  const handleRetry = () => store.updateData().catch(tellFailure)

  // The caption line is rendered even without a date, and its fixed height stops the chart from
  // jumping when a day is selected. An existing result without options means an empty period; no
  // result means that loading failed.
  return (
    <View style={styles.box}>
      <Text style={[assetStyles.caption, styles.line]}>
        {date && `${date} |  `}
        {date && (
          <Text style={[assetStyles.caption, { color: signColor(netIncome) }]}>
            {`${figure(netIncome, { digits: 2 })} USDT`}
          </Text>
        )}
      </Text>
      {options && (
        <Echart
          options={options}
          width={width - 2 * gutter}
          height={chartHeight}
          accessibilityLabel={t('assets.profitData.dayilyProfitAndLoss')}
          chartCategoryClick={(category) => setChoice({ date: category, among: dates.current })}
        />
      )}
      {!options && !isLoading && (store.result ? <EmptyBox /> : <LoadFailed onRetry={handleRetry} />)}
    </View>
  )
})

const styles = StyleSheet.create({
  box: { height: chartHeight + 20 },
  line: { height: 20 },
})
