import { useCallback, useEffect, useState } from 'react'
import { cutPadded } from '@/core/numbers/cut'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

/**
 * The amount of a transfer, typed or slid. Too much is marked, not capped. While it is unknown what is available, the
 * transfer waits.
 */
export function useTransferAmount(available: string | undefined, digit: number) {
  const [amount, setAmount] = useState('')
  const [forceStep, setForceStep] = useState(true)

  // The slider drops to its start, and only then snaps to its marks again.
  const [isResetting, setIsResetting] = useState(false)
  useEffect(() => {
    if (!isResetting) return
    setIsResetting(false)
    setForceStep(true)
  }, [isResetting])

  const resetAmount = useCallback(() => {
    setAmount('')
    setForceStep(false)
    setIsResetting(true)
  }, [])

  const isOverRange = available !== undefined && decimalOf(amount).gt(available)
  return {
    amount,
    forceStep,
    range: { min: 0, max: available ?? 0 },
    isOverRange,
    isSubmitDisabled: available === undefined || isOverRange || !decimalOf(amount).gt(0),
    resetAmount,
    handleAmountChange(text: string) {
      setForceStep(false)
      setAmount(typedDecimal(text, digit) ?? amount)
    },
    handleSliderChange: (value: Figure) => setAmount(cutPadded(value, digit)),
  }
}
