import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

/**
 * Shows the record that a page was opened with to its owner only: an expired session leaves the page open under the
 * login, where another user may sign in.
 */
export const ForItsOwner = observer(({ children }: { children: ReactNode }) => {
  const userId = Core.Launcher.user.user?.userId ?? undefined
  const [owner, setOwner] = useState(userId)
  if (owner === undefined && userId !== undefined) setOwner(userId)
  return !Store.login || owner === userId ? children : null
})
