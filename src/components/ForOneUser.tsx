import { observer } from 'mobx-react-lite'
import { Fragment, type ReactNode } from 'react'
import { Store } from '@/core/Store'

/**
 * Starts its content afresh after a login: an expired session leaves a page open under the login, where another user
 * may sign in.
 */
export const ForOneUser = observer(({ children }: { children: ReactNode }) => {
  // The count is not observable. It grows whenever the flag is set.
  const { login: _, loginTurn } = Store
  return <Fragment key={loginTurn}>{children}</Fragment>
})
