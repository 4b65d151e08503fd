import { useEffect, useState } from 'react'
import { useLatest } from '@/components/useLatest'
import { typedDecimal } from '@/core/numbers/typedDecimal'

export type AddMarginOptions = {
  digit: number
  checkExceeded: (amount: string) => boolean
  /** Told every typed amount, and the empty one at opening and after closing. */
  onChange: (amount: string) => void
}

export function useAddMarginSheet({ digit, checkExceeded, onChange }: AddMarginOptions) {
  const [margin, setMargin] = useState('')
  const report = useLatest(onChange)
  // Callers keep the amount as pending: one left from a closed sheet would be sent from an empty field.
  useEffect(() => {
    report.current('')
    return () => report.current('')
  }, [report])

  const isTyped = /\d/.test(margin)
  const isExceeded = isTyped && checkExceeded(margin)
  return {
    margin,
    isExceeded,
    disabled: !isTyped || isExceeded,
    handleMarginChange(typed: string) {
      const text = typedDecimal(typed, digit)
      if (text === undefined) return
      setMargin(text)
      onChange(text)
    },
  }
}
