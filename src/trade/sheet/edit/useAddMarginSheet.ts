import { useEffect, useState } from 'react'
import { useLatest } from '@/components/useLatest'
import { typedDecimal } from '@/core/numbers/typedDecimal'

export type AddMarginOptions = {
  digit: number
  checkExceeded: (amount: string) => boolean
  /** Called with every typed amount, and with "" at opening and after closing. */
  onChange: (amount: string) => void
}

export function useAddMarginSheet({ digit, checkExceeded, onChange }: AddMarginOptions) {
  const [margin, setMargin] = useState('')
  const report = useLatest(onChange)
  // Callers keep the amount as pending. Reset it, or an empty field would send the previous sheet's amount.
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
