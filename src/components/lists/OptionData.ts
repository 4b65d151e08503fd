export type OptionValue = string | number

/** A row of a single-choice list; `text` is translated already. */
export type OptionRow = { key: string; value: OptionValue; text: string; subText?: string }

/** What every single-choice list in a sheet takes. */
export type OptionData = {
  list: OptionRow[]
  selected?: OptionValue | null
  showSelected?: boolean
  // Its owner knows which kind of values its rows carry.
  updateValue: (value: never) => void
}

/** Hands over the row's value, then closes the sheet that holds the list. */
export function choose({ updateValue }: OptionData, value: OptionValue, onClose?: () => void) {
  updateValue(value as never)
  onClose?.()
}

export const isSelected = ({ selected, showSelected = true }: OptionData, value: OptionValue) =>
  showSelected && selected === value
