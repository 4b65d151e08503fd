import type { Exchange } from '../../Exchange'
import type { User } from '../../Users'
import { Diary } from './Diary'
import { pastFutures } from './pastFutures'
import { pastMargin } from './pastMargin'
import { pastWallet } from './pastWallet'

/** Gives a user money histories that add up to the current balances. No orders are created for them. */
export function givePast({ perpetual }: Exchange, user: User) {
  const diary = new Diary(user)
  const symbols = [...perpetual.contracts.values()].slice(0, 3).map(({ symbol }) => symbol)
  pastMargin(diary)
  pastFutures(diary, perpetual.account(user), symbols)
  pastWallet(diary)
}
