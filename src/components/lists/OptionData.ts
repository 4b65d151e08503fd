export type OptionValue = string | number

/** A row of a single-choice list; `text` is translated already. */
export type OptionRow = { key: string; value: OptionValue; text: string; subText?: string }

/** What every single-choice list in a sheet takes. */
export type OptionData = {
  list: OptionRow[]
  selected?: OptionValue | null
  showSelected?: boolean
  // `never`, because only the caller knows the type of its rows' values.
  updateValue: (value: never) => void
}

/** Hands over the row's value, then closes the sheet that holds the list. */
export function choose({ updateValue }: OptionData, value: OptionValue, onClose?: () => void) {
  updateValue(value as never)
  onClose?.()
}

export const isSelected = ({ selected, showSelected = true }: OptionData, value: OptionValue) =>
  showSelected && selected === value
