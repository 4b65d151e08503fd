/*
 * Fills the spot wallet with 180 days of entries. Each kind recurs by a remainder of the day
 * number, so several can fall on one day. A positive amount comes in and a negative one goes out,
 * and the helpers derive labels and directions from that sign. The opening deposits are written
 * last but have the earliest date.
 */
import { chainAddress } from '../../families/wallet/chainAddress'
import { chainsOf } from '../../market/coins'
import { assets } from '../../market/products'
import { type Diary, pastDays } from './Diary'

const friends = ['Marina', 'Joao_88', 'LiWei']
const [failed, cancelled, remitting] = [2, 3, 5]
const yuanPerUsdt = 7.2

/**
 * Three significant digits are kept: 500 dollars at a price of 2000 give 0.25. The sign survives,
 * and a currency that isn't among the assets counts as 1 dollar.
 */
const coinsFor = (currency: string, dollars: number) =>
  Number((dollars / (assets[currency]?.open ?? 1)).toPrecision(3))

function onChain(diary: Diary, currency: string, amount: number, daysAgo: number, status = 1) {
  const isIn = amount > 0
  const { chainShow, mainnet } = chainsOf(currency).at(-1)!
  diary.move('spot', isIn ? 'deposit' : 'withdraw', currency, amount, {
    explain: isIn ? 'Deposit' : 'Withdrawal',
    createTime: diary.moment(daysAgo),
    status,
    chain: chainShow,
    txid: status === 1 ? diary.hex(64) : '',
    bankCard: chainAddress(diary.between(1, 1e9, 0), mainnet),
    userRemark: isIn ? '' : diary.pick(['', 'Cold wallet', 'Savings']),
  })
}

function trade(diary: Diary, currency: string, daysAgo: number) {
  // One sign drives both legs: 200 takes USDT and adds coins, -200 does the reverse. The coin leg
  // then varies by up to 8%, so trades don't all have the same rate.
  const usdtAmount = diary.between(80, 600) * diary.pick([1, -1])
  const details = {
    explain: `${usdtAmount > 0 ? 'Buy' : 'Sell'} ${currency}`,
    createTime: diary.moment(daysAgo),
  }
  diary.move('spot', 'spot', 'USDT', -usdtAmount, details)
  diary.move('spot', 'spot', currency, coinsFor(currency, usdtAmount * diary.between(0.92, 1.08)), details)
}

function purchase(diary: Diary, daysAgo: number) {
  const srcMoney = diary.pick([720, 1800, 3600])
  const paid = { srcCurrency: 'CNY', srcMoney, explain: 'Purchase', createTime: diary.moment(daysAgo) }
  diary.move('spot', 'fiat', 'USDT', srcMoney / yuanPerUsdt, paid)
}

function send(diary: Diary, daysAgo: number) {
  const [friend, amount] = [diary.pick(friends), diary.pick([-120, -50, 35, 80])]
  diary.move('spot', 'users', 'USDT', amount, {
    explain: `${amount < 0 ? 'To' : 'From'} ${friend}`,
    address: amount < 0 ? friend : diary.user.nickname,
    userRemark: diary.pick(['', 'Dinner', 'Thanks!']),
    createTime: diary.moment(daysAgo),
  })
}

function bet(diary: Diary, daysAgo: number) {
  const [placed = 0, settled = 0] = diary.moments(daysAgo, 2)
  const stake = diary.pick([10, 20, 50])
  diary.move('spot', 'binary', 'USDT', -stake, { explain: 'Flarion Order', createTime: placed })
  if (diary.next() < 0.5) return
  // The payout includes the stake: 20 returns 35, a net gain of 15. A lost bet has only its first
  // entry.
  diary.move('spot', 'binary', 'USDT', stake * 1.75, { explain: 'Flarion Payout', createTime: settled })
}

/**
 * The wallet's history. It is written last: its first deposits also cover the transfers to the other
 * accounts.
 */
export function pastWallet(diary: Diary) {
  const held = diary.user.spot.codes
  // USDT is left out because it is the other leg of every trade.
  const coins = held.filter((code) => code !== 'USDT')
  for (let daysAgo = 180; daysAgo > 0; daysAgo -= 1) {
    const coin = held[daysAgo % held.length]!
    if (daysAgo % 6 === 2) onChain(diary, coin, coinsFor(coin, diary.between(150, 900)), daysAgo)
    if (daysAgo % 14 === 1) {
      // Other days give undefined, which makes onChain fall back to status 1. A key must leave 1
      // when divided by 14, or it is never looked up.
      const status = { 1: remitting, 43: failed, 85: cancelled }[daysAgo]
      onChain(diary, coin, -coinsFor(coin, diary.between(200, 1200)), daysAgo, status)
    }
    if (daysAgo % 5 === 3) trade(diary, diary.pick(coins), daysAgo)
    if (daysAgo % 25 === 7) purchase(diary, daysAgo)
    if (daysAgo % 11 === 5) send(diary, daysAgo)
    if (daysAgo % 9 === 4) bet(diary, daysAgo)
    if (daysAgo % 40 === 16)
      diary.move('spot', 'c2c', 'USDT', 300, { explain: 'C2C Purchase', createTime: diary.moment(daysAgo) })
  }
  // Dated a day before the margin account's opening transfer, so the money is in the wallet before
  // it leaves.
  for (const coin of held) onChain(diary, coin, diary.opening('spot', coin), pastDays + 2)
}
