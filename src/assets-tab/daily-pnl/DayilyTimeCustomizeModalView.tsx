import { observer } from 'mobx-react-lite'
import type { DailyProfit } from '@/account/DailyProfit'
import { DateRangeDialog, type DayRange } from '@/components/dates/DateRangeDialog'
import { useDayilyTimeCustomize } from './useDayilyTimeCustomize'

type Props = { store: DailyProfit; closeModal: () => void; confirm: (range: DayRange) => void }

/** The choice of a period within the last year. It is open for as long as it is mounted. */
export const DayilyTimeCustomizeModalView = observer(({ store, closeModal, confirm }: Props) => {
  const editor = useDayilyTimeCustomize(store)
  return <DateRangeDialog isVisible editor={editor} onClose={closeModal} onConfirm={confirm} />
})
