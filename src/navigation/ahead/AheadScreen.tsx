import { observer } from 'mobx-react-lite'
import { Activity, type ReactNode, useRef } from 'react'
import { Store } from '@/core/Store'

type Props = {
  /** Whether the user has opened the screen. Until then it renders when the app has nothing else to do. */
  isOpen: boolean
  children: ReactNode
}

/** Keeps a screen out of sight until it is opened. Its effects start then, as if it had only just mounted. */
export const AheadScreen = observer(({ isOpen, children }: Props) => {
  const visit = useRef({ isOpen, count: 0, key: '' }).current
  // The browser's Back button puts an open screen among those ahead. The next visit starts afresh, as does another user.
  if (visit.isOpen && !isOpen) visit.count += 1
  if (!isOpen) visit.key = `${visit.count} ${Store.login} ${Store.loginTurn}`
  visit.isOpen = isOpen
  return (
    <Activity key={visit.key} mode={isOpen ? 'visible' : 'hidden'}>
      {children}
    </Activity>
  )
})
