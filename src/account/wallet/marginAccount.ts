import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import type { MarginAccount } from './marginFigures'

// In demo mode these use the demo account, unless the caller says otherwise.

export const marginEngine = (isDemo = Store.isDemo) => (isDemo ? Core.Launcher.demo.cfd : Core.Launcher.cfd)

export function freeMoney(isDemo = Store.isDemo) {
  const { user } = Core.Launcher.user
  return Number(isDemo ? user?.contractGame : user?.contractMoney) || 0
}

export function marginAccount(isDemo = Store.isDemo): MarginAccount {
  const { position, order } = marginEngine(isDemo)
  return { money: freeMoney(isDemo), positions: position.list, orders: order.list }
}
