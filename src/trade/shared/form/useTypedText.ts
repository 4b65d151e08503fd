import { useState } from 'react'
import { getFullNum } from '@/core/numbers/format'
import { decimalOf } from '@/core/numbers/math'

/** Keeps a field's text as typed, such as "12.", as long as it equals the value that would be sent. */
export function useTypedText(held: number | string = '') {
  const [typed, setTyped] = useState<string>()
  const text = typed !== undefined && decimalOf(typed).eq(decimalOf(held)) ? typed : getFullNum(held)
  return [text, (kept?: string) => kept !== undefined && setTyped(kept)] as const
}
