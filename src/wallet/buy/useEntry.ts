/*
 * Holds the typed text and its mode, and derives the other figures from them on each render.
 * Typing, sliding, switching the mode and new limits all write to the same text.
 */
import { useState } from 'react'
import type { PaymentMethod } from '@/account/Payment'
import { decimalOf } from '@/core/numbers/math'
import { getRangeNumStr, typedDecimal } from '@/core/numbers/typedDecimal'
import { BUY_INPUT_TYPE, type EntryMode, otherMode, purchaseFigures } from './purchaseFigures'

const typing = { secondPoint: 'drop', trimZeros: true, leadingPoint: 'clear', writesCommas: true } as const

/** The amount or quantity to buy. */
export function useEntry(coin: string, config?: PaymentMethod) {
  const [mode, setMode] = useState<EntryMode>(BUY_INPUT_TYPE.AMOUNT)
  const [entry, setEntry] = useState('0.00')
  const figures = purchaseFigures(entry, mode, coin, config)
  const { write, digits, min, sliderMax } = figures

  // New limits fill an empty entry with their minimum. A new price alone comes while the user types.
  const limits = config && `${config.code} ${config.quotaMin}`
  const [filledFor, setFilledFor] = useState(limits)
  // Setting state while rendering makes React render again at once, before the old entry is shown.
  // Remembering the limits first ends the loop. An entry that isn't zero is only cut to the mode's
  // decimals.
  if (limits && limits !== filledFor) {
    setFilledFor(limits)
    setEntry(decimalOf(entry).isZero() ? min : write(entry))
  }

  return {
    ...figures,
    mode,
    entry,
    handleEntryChange: (text: string) => setEntry(typedDecimal(text, digits, typing) ?? entry),
    handleSlide: (value: number) => setEntry(write(getRangeNumStr(write(value), min, sliderMax))),
    // The converted value becomes the entry: 50 at a price of 7.25 turns into 6.89.
    changeType() {
      setMode(otherMode(mode))
      setEntry(figures.converted)
    },
  }
}
