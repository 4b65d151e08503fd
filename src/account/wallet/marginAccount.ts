import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { MarginAccount } from './marginFigures'

// In demo mode these use the demo account, unless the caller says otherwise.

export const marginEngine = (isDemo = Store.isDemo) => (isDemo ? Core.Launcher.demo.cfd : Core.Launcher.cfd)

/** Undefined while it is unknown. */
export function freeMoney(isDemo = Store.isDemo) {
  const { user } = Core.Launcher.user
  return isDemo ? user?.contractGame : user?.contractMoney
}

/**
 * A figure of the account, or undefined until the servers have told all of it: without its positions, an account would
 * look poorer and safer than it is.
 */
export function ofAccount<Result>(calculate: (account: MarginAccount) => Result, isDemo = Store.isDemo) {
  const { position, order } = marginEngine(isDemo)
  const money = freeMoney(isDemo)
  const isKnown = money !== undefined && position.isCoverKnown
  return isKnown ? calculate({ money, positions: position.list, orders: order.list }) : undefined
}
