/*
 * Joins the profit store to the date dialog by returning the values the dialog shows and the
 * handlers it calls. Dates and preset type live in the store's record, while focus and spinning
 * are local and end with the dialog. Each handler writes to the store, and the next render derives
 * the texts and the state of the buttons from it.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { CustomRange, DailyProfit } from '@/account/DailyProfit'
import type { RangeEditor } from '@/components/dates/useCustomizeSelectDateModal'
import { useDatesType } from '@/components/dates/useDatesType'
import { dateTextIsCorrentFormat } from '@/core/time/dateHelpers'
import { DATES_TYPE, noCustomizeDatesTypeList } from '@/core/time/dateRanges'
import { serverDay } from '@/core/time/serverTime'

const presetKeys = {
  LastThirtyDays: 'assets.profitData.popup.lastThirtyDays',
  LastNinetyDays: 'assets.profitData.popup.lastNinetyDays',
  LastOneYear: 'assets.profitData.popup.lastOneYear',
}

/**
 * The state of one opening of the date dialog. The dates are kept in the store for the next. Call it from an
 * observer.
 */
export function useDayilyTimeCustomize(store: DailyProfit): RangeEditor {
  const { t } = useTranslation()
  const { maximumDateText: today, datesTypeTextPair: presets } = useDatesType(serverDay())
  const [minDateIsFocused, setMinDateIsFocused] = useState(false)
  const [isSpinning, setIsSpinning] = useState(false)

  const record = store.dayilyTimeCustomizeRecord
  // The record itself, not a copy: the wheel writes into it, so Reset undoes only the presets.
  const remembered = useRef(record)
  // The record may be missing at first. `??=` then takes the first one to appear and never
  // replaces it afterwards.
  remembered.current ??= record

  const minimumDate = presets.LastOneYear.minDate
  const minDateText = record?.minDate ?? presets.LastThirtyDays.minDate
  const maxDateText = record?.maxDate ?? today
  const handleDisabled = store.isLoading || isSpinning
  // The dates are compared as text, which follows the calendar only while they are written year
  // first with leading zeros, as in "2026-12-09" <= "2026-12-10".
  const isSound =
    [minDateText, maxDateText].every((day) => dateTextIsCorrentFormat(day)) &&
    minimumDate <= minDateText &&
    minDateText <= today &&
    minDateText <= maxDateText

  const replace = (whole?: CustomRange | null) => {
    if (whole) store.updateDayilyTimeCustomizeRecord(whole)
    setMinDateIsFocused(false)
  }
  // Any change by wheel turns the choice into a custom one, so no preset stays marked.
  const customize = (days?: CustomRange) =>
    store.updateDayilyTimeCustomizeRecord({ ...days, type: DATES_TYPE.Customize }, false)

  return {
    datesType: record?.type ?? DATES_TYPE.LastThirtyDays,
    datesTypeButtons: noCustomizeDatesTypeList.map((type) => ({ type, text: t(presetKeys[type]) })),
    minDateText,
    maxDateText,
    minDateIsFocused,
    datePickerDate: minDateIsFocused ? minDateText : maxDateText,
    minimumDate,
    maximumDate: today,
    handleDisabled,
    confirmButtonPressDisabled: handleDisabled || !isSound,
    datesTypeButtonPress(pressed) {
      // The lookup narrows the pressed value to an offered preset. For any other value it gives
      // undefined, and `replace` then only moves the focus back to the end date.
      const type = noCustomizeDatesTypeList.find((offered) => offered === pressed)
      replace(type && { ...presets[type], type })
    },
    resetButtonPress: () => replace(remembered.current),
    updateMinDateIsFocused: setMinDateIsFocused,
    onDatePickerDateChange: (day) => customize(minDateIsFocused ? { minDate: day } : { maxDate: day }),
    updateDatePickerState(state) {
      // Confirming is blocked while a wheel turns, since the date may still change.
      setIsSpinning(state === 'spinning')
      customize()
    },
  }
}
