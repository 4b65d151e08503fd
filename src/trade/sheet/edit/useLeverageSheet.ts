import { useEffect, useState } from 'react'

export type LeverageOptions = {
  /** The current leverage. The field follows when it changes. */
  value: string | number
  range: { min: number; max: number }
  checkExceeded: (leverage: string) => boolean
}

type Step = -1 | 1

const repeatTime = 150

export function useLeverageSheet({ value, range: { min, max }, checkExceeded }: LeverageOptions) {
  const current = String(value)
  const [leverage, setLeverage] = useState(current)
  const [heldStep, setHeldStep] = useState<Step>()
  useEffect(() => setLeverage(current), [current])

  useEffect(() => {
    if (!heldStep) return
    const timer = setInterval(() => setLeverage((text) => stepped(text, heldStep, min, max)), repeatTime)
    return () => clearInterval(timer)
  }, [heldStep, min, max])

  const isExceeded = checkExceeded(leverage)
  return {
    leverage,
    isExceeded,
    disabled: isExceeded || leverage === current,
    handleLeverageChange: (text: string) => setLeverage(text.replace(/\D/g, '').replace(/^0+(?=\d)/, '')),
    handleStep: (step: Step) => setLeverage((text) => stepped(text, step, min, max)),
    handleHold: (step: Step) => setHeldStep(step),
    handleRelease: () => setHeldStep(undefined),
  }
}

/** The next whole number, unless that passes the end of the range. Added margin leaves a leverage such as 8.33. */
function stepped(text: string, step: Step, min: number, max: number) {
  const next = step > 0 ? Math.floor(Number(text)) + 1 : Math.ceil(Number(text)) - 1
  return (step > 0 ? next <= max : next >= min) ? String(next) : text
}
