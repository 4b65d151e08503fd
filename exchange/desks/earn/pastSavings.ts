import { MONEY_IN, MONEY_OUT, note } from '../../ledger'
import { day } from '../../serverTime'
import type { User } from '../../Users'
import type { EarnDesk } from '../EarnDesk'

type Saving = [daysAgo: number, productId: number, amount: number, redeemedAfterDays?: number]

const savings: Saving[] = [
  [150, 4, 2000, 30],
  [120, 3, 0.5],
  [80, 5, 1, 60],
  [64, 2, 0.05],
  [45, 1, 1500],
  [40, 8, 3000],
  [21, 5, 0.75],
  [18, 3, 0.25],
  [12, 4, 1000],
  [5, 1, 400],
  // More than a page of short flexible orders.
  ...Array.from({ length: 23 }, (_, at): Saving => [85 - 3 * at, 1, 100 + 10 * at, 2]),
]

/**
 * Gives a user an earn history. Each order's money is transferred in just before it, and out again after its
 * redemption, except for the interest. Only the earn account's ledger records this.
 */
export function pastSavings(desk: EarnDesk, user: User, now = Date.now()) {
  const account = desk.accountOf(user)
  const move = (
    currency: string,
    money: number,
    type: typeof MONEY_IN | typeof MONEY_OUT,
    createTime: number,
  ) => {
    account.add(currency, type === MONEY_IN ? money : -money)
    note(user, ['ownEarn'], { type, currency, money, explain: 'Account Transfer', createTime })
  }
  for (const [daysAgo, productId, amount, redeemedAfterDays] of [...savings].sort(([a], [b]) => b - a)) {
    // Some minutes off the whole day, so that no interest falls due just after the start.
    const time = now - daysAgo * day - (7 + ((daysAgo * 13) % 40)) * 60000
    const { currency } = desk.product(String(productId))
    move(currency, amount, MONEY_IN, time - 60000)
    const { id } = desk.purchase(user, String(productId), String(amount), time)
    if (!redeemedAfterDays) continue
    const end = time + redeemedAfterDays * day + 180000
    desk.redeem(user, String(id), end)
    move(currency, amount, MONEY_OUT, end + 60000)
  }
}
