import { useEffect, useRef } from 'react'
import type { Field } from '@/components/inputs/TextInput'

/** The ref of a price field that takes the focus when the order turns from market to limit. */
export function useLimitFocus(isMarket: boolean) {
  const field = useRef<Field>(null)
  const wasMarket = useRef(isMarket)
  // The field can take the focus only after it has rendered as editable.
  useEffect(() => {
    if (wasMarket.current && !isMarket) field.current?.focus()
    wasMarket.current = isMarket
  }, [isMarket])
  return field
}
