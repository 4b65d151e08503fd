/*
 * Keeps the selected kind of product, which is flexible when the initial value is not a known
 * kind.
 */
import { useState } from 'react'
import { getVaildTabIndexOrDefault, isVaildTabIndex } from '../earnConstants'

/** Which kind of product a list shows. */
export function useEarnType(initial?: unknown) {
  const [tabIndex, setTabIndex] = useState(getVaildTabIndexOrDefault(initial))
  return {
    tabIndex,
    // Other values are ignored, even '1' as text.
    updateTabIndex(value: unknown) {
      if (isVaildTabIndex(value)) setTabIndex(value)
    },
  }
}
