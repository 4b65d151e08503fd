import { DateRangeDialog, type DayRange } from './DateRangeDialog'
import { type RangeOptions, useCustomizeSelectDateModal } from './useCustomizeSelectDateModal'

type Props = RangeOptions & {
  visible: boolean
  closeModal?: () => void
  /** The dialog stays open: the parent hides it. */
  confirm?: (range: DayRange) => void
}

/** The picker of a range of days. While it is hidden it keeps what was edited, confirmed or not. */
export function CustomizeSelectDateModal({ visible, closeModal, confirm, ...options }: Props) {
  const editor = useCustomizeSelectDateModal(options)
  return <DateRangeDialog isVisible={visible} editor={editor} onClose={closeModal} onConfirm={confirm} />
}
