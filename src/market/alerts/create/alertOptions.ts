import { useTranslation } from 'react-i18next'
import type { OptionRow, OptionValue } from '@/components/lists/OptionData'

function useOptions(sheet: string, choices: [value: OptionValue, textKey: string][]) {
  const { t } = useTranslation()
  const list: OptionRow[] = choices.map(([value, key]) => ({
    key: String(value),
    value,
    text: t(`alert.${sheet}.${key}`),
  }))
  const textOf = (chosen: OptionValue) => list.find(({ value }) => value === chosen)?.text ?? ''
  return { title: t(`alert.${sheet}.title`), list, textOf }
}

/** Whether an alert fires when the price rises to its level, or drops to it. */
export const useType = () =>
  useOptions('typeSheet', [
    [1, 'priceRise'],
    [2, 'priceDrop'],
  ])

/** How often an alert fires. */
export const useFrequency = () =>
  useOptions('frequencySheet', [
    ['once', 'once'],
    ['24hr', 'hour24'],
    ['12hr', 'hour12'],
  ])
