import { createContext, type ReactNode, use, useEffect } from 'react'
import { Keyboard } from 'react-native'

const Held = createContext(false)

/** Whether the control stands in a form whose request runs: then it takes nothing. */
export const useIsHeld = () => use(Held)

/** Around what is entered in a form that moves money: it stands still while the request runs. */
export function HeldForm({ isHeld, children }: { isHeld: boolean; children: ReactNode }) {
  useEffect(() => {
    if (isHeld) Keyboard.dismiss()
  }, [isHeld])
  return <Held value={isHeld}>{children}</Held>
}
