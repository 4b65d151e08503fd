import { Refusal } from '../../http'
import { MONEY_IN, movements } from '../../ledger'
import type { Call, Routes } from '../../routes'
import { signedIn, type User } from '../../Users'

const day = 86400000
const dayText = (time: number) => {
  const date = new Date(time)
  const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  return parts.map((part) => String(part).padStart(2, '0')).join('-')
}

/** A made-up past for the trader, the same at every start; whoever registers has none. */
function pastDay(user: User, time: number) {
  const wave = user.id === 100001 ? Math.sin(time / day) * 40 + Math.cos(time / day / 5) * 25 : 0
  const netIncome = Number(wave.toFixed(2))
  return {
    snapshotDate: `${dayText(time)} 00:00:00`,
    netIncome,
    tradeVolume: Math.abs(Math.round(wave * 130)),
    feeTotal: Number((Math.abs(wave) / 20).toFixed(3)),
    deferFee: Number((Math.abs(wave) / 60).toFixed(3)),
    withdraw: 0,
    deposit: 0,
  }
}

function today(user: User) {
  const since = `${dayText(Date.now())} 00:00:00`
  const total = (book: 'margin' | 'ownMargin', isIn: boolean) =>
    movements(user, [book], since)
      .filter(({ type }) => (type === MONEY_IN) === isIn)
      .reduce((sum, { money }) => sum + money, 0)
  return {
    todayProfit: total('margin', true) - total('margin', false),
    todayServiceCharge: 0,
    todayDeferFee: 0,
    todayVolume: 0,
    dailyTransferIn: total('ownMargin', true),
    dailyTransferOut: total('ownMargin', false),
    money: user.margin.free('USDT').toNumber(),
  }
}

export const dailyProfitRoutes = (): Routes => ({
  'POST /api/user/daily/profit': (call: Call) => {
    const user = signedIn(call)
    const { startDate, endDate, page, rows } = (call.json ?? {}) as Record<string, string | number>
    const [start, end] = [startDate, endDate].map((text) => Date.parse(String(text).replace(' ', 'T')))
    if (!(start! <= end!) || page !== 1 || !rows) throw new Refusal('Invalid range')
    const bettingProfit = Array.from({ length: Number(rows) }, (_, index) => start! + index * day)
      .filter((time) => time <= end! && dayText(time) < dayText(Date.now()))
      .map((time) => pastDay(user, time))
    const figures = today(user)
    const totalProfit = bettingProfit.reduce((sum, { netIncome }) => sum + netIncome, 0) + figures.todayProfit
    return {
      data: { ...figures, bettingProfit, totalProfit, cumulativeProfit: totalProfit, cumulativeRoi: 0 },
    }
  },
})
