/*
 * Joins today's result, the period's sums and the daily graph around the user's one profit store,
 * and owns the dialog for a custom period. The overview asks for the dialog, and its confirmed
 * range goes to the store, from which the three parts read their new figures.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DayRange } from '@/components/dates/DateRangeDialog'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { DayilyProfitAndLossGraph } from './DayilyProfitAndLossGraph'
import { DayilyProfitAndLossOverview } from './DayilyProfitAndLossOverview'
import { DayilyTimeCustomizeModalView } from './DayilyTimeCustomizeModalView'
import { TodayProfitAndLoss } from './TodayProfitAndLoss'

/** The margin account's profit and loss: today, over a period, and day by day. */
export const DayilyProfitAndLossContainer = observer(() => {
  const [isDialogOpen, setIsDialogOpen] = useState(false)
  const store = Core.Launcher.user.dailyProfit
  // Stands before the early return because hooks must run in the same order on each render.
  // `restartOn` begins anew when another user's store takes the place of this one.
  useWhileShown(() => store?.followDays(), { restartOn: store })
  if (!store) return null

  const closeModal = () => setIsDialogOpen(false)
  // The dialog closes after the range has loaded. On failure the error is told and the dialog
  // stays open with the user's choice.
  const confirm = ({ startDate, endDate }: DayRange) =>
    store.updateCustomizeDayilyTimeType(startDate, endDate).then(closeModal, tellFailure)

  return (
    <>
      <View style={styles.block}>
        <TodayProfitAndLoss store={store} />
        <DayilyProfitAndLossOverview store={store} onCustomize={() => setIsDialogOpen(true)} />
        <DayilyProfitAndLossGraph store={store} />
      </View>
      {isDialogOpen && (
        <DayilyTimeCustomizeModalView store={store} closeModal={closeModal} confirm={confirm} />
      )}
    </>
  )
})

const styles = StyleSheet.create({ block: { gap: 22, marginTop: 16 } })
