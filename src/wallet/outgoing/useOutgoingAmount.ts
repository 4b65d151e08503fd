import { useState } from 'react'
import type { Currency } from '@/account/wallet/Currency'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

const typing = { secondPoint: 'drop', trimZeros: true, leadingPoint: 'uncut' } as const

/** The amount of a withdrawal or a send: capped, while it is typed, by the balance and by the server's limit. */
export function useOutgoingAmount(record: Currency | undefined, limit: Figure) {
  const [amount, setAmount] = useState('')
  const digits = record?.scale ?? 0
  const balance = figure(record?.money, { digits, commas: false, missing: 0 })
  const most = decimalOf(balance).lt(decimalOf(limit)) ? balance : figure(limit, { commas: false })
  const maximum = decimalOf(most).isZero() ? '0' : most

  return {
    amount,
    /** The free balance, or "--" while it is unknown. */
    available: figure(record?.money, { digits }),
    /** Writes a figure with the coin's decimals. */
    write: (value: Figure) => figure(value, { digits, missing: 0 }),
    onChangeAmount(typed: string) {
      const text = typedDecimal(typed, digits, typing) ?? amount
      setAmount(decimalOf(text).gt(maximum) ? maximum : text)
    },
    setMax: () => setAmount(maximum),
  }
}
