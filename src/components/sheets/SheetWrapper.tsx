import { type ReactNode, useEffect, useState } from 'react'
import { uuid } from '@/core/texts/uuid'
import { Portal } from './Portal'
import { SheetStore } from './SheetStore'

/** How many wrappers use each name: during a page change both the old and the new one do. */
const holders = new Map<string, number>()

function hold(name: string) {
  holders.set(name, (holders.get(name) ?? 0) + 1)
  SheetStore.addAhchor(name)
}

function release(name: string) {
  const left = (holders.get(name) ?? 1) - 1
  if (left) {
    holders.set(name, left)
    return
  }
  holders.delete(name)
  SheetStore.removeAnchor(name)
}

/** Draws a sheet that is declared deep inside a page at the page's root, over all of it. */
export function SheetWrapper({ id, children }: { id?: string; children: ReactNode }) {
  const [name] = useState(() => id || uuid())
  const [isHeld, setIsHeld] = useState(false)
  useEffect(() => {
    hold(name)
    setIsHeld(true)
    return () => release(name)
  }, [name])
  return isHeld && <Portal name={name}>{children}</Portal>
}
