/*
 * Computes the preset ranges with their translated labels, keyed by type, together with today as
 * the latest day. They are computed again when the day or the translation function changes.
 */
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { dateAdd, getTodayEndDate } from '@/core/time/dateHelpers'
import type { CUSTOMIZED_DATES_TYPE } from '@/core/time/dateRanges'

type DatesType = keyof typeof CUSTOMIZED_DATES_TYPE
export type PresetType = Exclude<DatesType, 'Customize'>
/** The first and the last day, as "YYYY-MM-DD". */
export type DatesRecord = { type: DatesType; minDate: string; maxDate: string }
type Preset = DatesRecord & { text: string }

/** The preset ranges. They end today, which is the device's day unless the caller names another. */
export function useDatesType(today = getTodayEndDate()) {
  const { t } = useTranslation()

  const datesTypeTextPair = useMemo((): Record<PresetType, Preset> => {
    // Counts back from today: on 2025-03-10, 7 days give 2025-03-03 and 1 year gives 2024-03-10.
    // If `dateAdd` returns nothing, the range is today alone.
    const preset = (type: PresetType, key: string, count: number, unit: 'days' | 'years') => ({
      type,
      text: t(`customized.dates.${key}`),
      minDate: dateAdd(today, -count, unit) ?? today,
      maxDate: today,
    })
    // The record type requires an entry for each preset, so a new type must be added here too.
    return {
      LastSevenDays: preset('LastSevenDays', 'lastSevenDays', 7, 'days'),
      LastThirtyDays: preset('LastThirtyDays', 'lastThirtyDays', 30, 'days'),
      LastNinetyDays: preset('LastNinetyDays', 'lastNinetyDays', 90, 'days'),
      LastOneYear: preset('LastOneYear', 'lastOneYear', 1, 'years'),
    }
  }, [t, today])

  return { maximumDateText: today, datesTypeTextPair }
}
