/*
 * Backdates 100 days of account entries. Each sum goes into both the account's cash flow and the
 * diary's USDT count, and a transfer also moves the opposite sum in spot.
 */
import type { Account } from '../perpetual/Account'
import type { Diary } from './Diary'

const days = 100

/** Some months of futures trades with their fees and funding, and the transfers that fed them. */
export function pastFutures(diary: Diary, account: Account, symbols: string[]) {
  const cash = (type: string, amount: number, time: number, symbol = '') => {
    account.noteCash(type, amount, symbol, time)
    diary.count('perpetual', 'USDT', amount)
  }
  const transfer = (amount: number, createTime: number) => {
    diary.move('spot', 'ownSpot', 'USDT', -amount, { explain: 'Perpetual Account', createTime })
    cash(amount > 0 ? 'Main2Fun' : 'Fun2Main', amount, createTime)
  }
  for (let daysAgo = days; daysAgo > 0; daysAgo -= 1) {
    if (daysAgo % 15 === 4) transfer(diary.pick([-400, 250, 500]), diary.moment(daysAgo))
    if (daysAgo % 6 !== 1) continue
    const [opened = 0, funded = 0, closed = 0] = diary.moments(daysAgo, 3)
    const symbol = diary.pick(symbols)
    const fee = diary.between(0.8, 6, 4)
    cash('taker_fee', -fee, opened, symbol)
    cash('collectFundRate', diary.between(-0.9, 0.4, 4), funded, symbol)
    // A third of the opening fee, as the contract's maker rate of 0.0002 is to its taker rate of
    // 0.0006: 4.5 gives 1.5.
    cash('maker_fee', -Number((fee / 3).toFixed(4)), closed, symbol)
    cash('trade', diary.between(-110, 150, 4), closed, symbol)
  }
  // Written after the loop but dated day 101, so this funding precedes the entries that it pays
  // for.
  transfer(diary.opening('perpetual', 'USDT'), diary.moment(days + 1))
}
