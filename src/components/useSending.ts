import { useRef, useState } from 'react'

/** Takes a press once until its answer is in. What it sends shows its own failures. */
export function useSending(send: () => Promise<unknown>) {
  const [isSending, setIsSending] = useState(false)
  // A second press may come before the first is drawn.
  const isTaken = useRef(false)

  const handlePress = async () => {
    if (isTaken.current) return
    isTaken.current = true
    setIsSending(true)
    await send().finally(() => {
      isTaken.current = false
      setIsSending(false)
    })
  }
  return { isSending, handlePress }
}
