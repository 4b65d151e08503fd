import { useEffect, useState } from 'react'

/** The result of the latest load; a failure keeps the previous one. It reloads whenever `load` changes. */
export function useLoadedValue<Value>(load: () => Promise<Value | undefined>) {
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
