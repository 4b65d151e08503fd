import { observer } from 'mobx-react-lite'
import { Fragment, type ReactNode } from 'react'
import { Store } from '@/core/Store'

/**
 * Starts its content afresh after a login: an expired session leaves a page open under the login, where another user
 * may sign in.
 */
export const ForOneUser = observer(({ children }: { children: ReactNode }) => (
  <Fragment key={Store.shownLoginTurn}>{children}</Fragment>
))
