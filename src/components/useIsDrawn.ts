import { useEffect, useState } from 'react'

/** False for the first drawing: what is heavy can come with the second, so that a press shows its screen at once. */
export function useIsDrawn() {
  const [isDrawn, setIsDrawn] = useState(false)
  useEffect(() => {
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setIsDrawn(true))
    })
    return () => cancelAnimationFrame(frame)
  }, [])
  return isDrawn
}
