import { useState } from 'react'
import type { Currency } from '@/account/wallet/Currency'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'

const typing = { secondPoint: 'drop', trimZeros: true, leadingPoint: 'uncut' } as const

/**
 * The amount of a withdrawal or a send: capped, while it is typed, by the balance and by the server's limit. Neither
 * caps anything while it is unknown.
 */
export function useOutgoingAmount(record: Currency | undefined, limit?: Figure) {
  const [amount, setAmount] = useState('')
  const digits = record?.scale
  const balance = figure(record?.money, { digits, commas: false, missing: '' })
  const most = figure(limit, { commas: false, missing: '' })
  const isBalanceLess = !most || (!!balance && decimalOf(balance).lt(most))
  const cap = isBalanceLess ? balance : most
  const maximum = cap && decimalOf(cap).isZero() ? '0' : cap

  return {
    amount,
    /** The free balance, or "--" while it is unknown. */
    available: figure(record?.money, { digits }),
    /** Writes a figure with the coin's decimals. */
    write: (value: Figure) => figure(value, { digits }),
    onChangeAmount(typed: string) {
      const text = typedDecimal(typed, digits ?? typed.length, typing) ?? amount
      setAmount(maximum && decimalOf(text).gt(maximum) ? maximum : text)
    },
    clearAmount: () => setAmount(''),
    /** Missing while the maximum is unknown. */
    setMax: balance && most ? () => setAmount(maximum) : undefined,
  }
}
