import { useEffect, useState } from 'react'

/** False on the first render. Heavy content can wait for the second, so that the screen appears at once. */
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
