import { useEffect, useState } from 'react'

/** What the newest load gave; a failed one changes nothing. It loads whenever it gets another function. */
export function useAnswer<Value>(load: () => Promise<Value | undefined>) {
  const [value, setValue] = useState<Value>()
  useEffect(() => {
    let isWanted = true
    load().then(
      (answer) => isWanted && answer !== undefined && setValue(answer),
      () => {},
    )
    return () => {
      isWanted = false
    }
  }, [load])
  return value
}
