import type { TFunction } from 'i18next'
import type { OptionRow, OptionValue } from '@/components/lists/OptionData'

type Choices = [value: OptionValue, textKey: string][]

function optionsOf(sheet: string, choices: Choices) {
  return (t: TFunction) => {
    const list: OptionRow[] = choices.map(([value, key]) => ({
      key: String(value),
      value,
      text: t(`alert.${sheet}.${key}`),
    }))
    const textOf = (chosen: OptionValue) => list.find(({ value }) => value === chosen)?.text ?? ''
    return { title: t(`alert.${sheet}.title`), list, textOf }
  }
}

export const typeOptions = optionsOf('typeSheet', [
  [1, 'priceRise'],
  [2, 'priceDrop'],
])

export const frequencyOptions = optionsOf('frequencySheet', [
  ['once', 'once'],
  ['24hr', 'hour24'],
  ['12hr', 'hour12'],
])
