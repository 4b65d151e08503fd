import { useState } from 'react'
import { dateTextIsCorrentFormat } from '@/core/time/dateHelpers'
import { CUSTOMIZED_DATES_TYPE } from '@/core/time/dateRanges'
import { type DatesRecord, type PresetType, useDatesType } from './useDatesType'
import type { WheelState } from './useWheel'

export type RangeOptions = {
  /** The presets that get a button. */
  needShowDatesTypes?: readonly PresetType[]
  /** Disables the controls. */
  isLoading?: boolean
  /** The earliest day that can be chosen. The latest is today. */
  minDate?: string
  /** The initial range and the target of Reset. The default is the last 90 days. */
  record?: DatesRecord
  /** Called on every change: with the whole record, or with the changed fields and `false`. */
  updateDatesTypeText?: (change: Partial<DatesRecord>, isWhole?: boolean) => void
}

const hasValidDays = ({ minDate, maxDate }: DatesRecord) =>
  dateTextIsCorrentFormat(minDate) && dateTextIsCorrentFormat(maxDate)

/** A range of days while it is edited. */
export function useCustomizeSelectDateModal(options: RangeOptions) {
  const { needShowDatesTypes = [], isLoading = false, minDate, record, updateDatesTypeText } = options
  const { maximumDateText, datesTypeTextPair } = useDatesType()
  const [edited, setEdited] = useState<DatesRecord>()
  const [minDateIsFocused, setMinDateIsFocused] = useState(false)
  const [isSpinning, setIsSpinning] = useState(false)

  const initial = record && hasValidDays(record) ? record : datesTypeTextPair.LastNinetyDays
  const range = edited ?? initial
  const focusedEnd = minDateIsFocused ? 'minDate' : 'maxDate'
  const handleDisabled = isLoading || isSpinning
  const isSound = hasValidDays(range) && (minDate ?? '') <= range.minDate && range.minDate <= range.maxDate

  const replace = (whole: DatesRecord) => {
    setEdited(whole)
    setMinDateIsFocused(false)
    updateDatesTypeText?.(whole)
  }
  const customize = (days: Partial<DatesRecord>) => {
    const change = { ...days, type: CUSTOMIZED_DATES_TYPE.Customize }
    setEdited((before) => ({ ...(before ?? initial), ...change }))
    updateDatesTypeText?.(change, false)
  }

  return {
    datesType: range.type,
    minDateText: range.minDate,
    maxDateText: range.maxDate,
    minDateIsFocused,
    datePickerDate: range[focusedEnd],
    minimumDate: minDate,
    maximumDate: maximumDateText,
    datesTypeButtons: needShowDatesTypes.map((type) => ({ type, text: datesTypeTextPair[type].text })),
    handleDisabled,
    confirmButtonPressDisabled: handleDisabled || !isSound,
    datesTypeButtonPress: (type: PresetType) => replace(datesTypeTextPair[type]),
    resetButtonPress: () => replace(initial),
    updateMinDateIsFocused: (isFocused: boolean) => setMinDateIsFocused(isFocused),
    onDatePickerDateChange: (day: string) => customize({ [focusedEnd]: day }),
    updateDatePickerState(state: WheelState) {
      setIsSpinning(state === 'spinning')
      customize({})
    },
  }
}

export type RangeEditor = ReturnType<typeof useCustomizeSelectDateModal>
