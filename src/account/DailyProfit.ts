import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { api } from '@/core/net/api/api'
import type { CallOptions } from '@/core/net/api/areas'
import type { ProfitReport, ProfitRow } from '@/core/net/api/userAnswers'
import type { Req } from '@/core/net/Req'
import { decimalOf } from '@/core/numbers/math'
import {
  currentInRangeEndDatePastYear,
  currentInRangeStartToEnd,
  dateAdd,
  dateConvertWithFormat,
  enumerateMomentsBetweenDates,
  formatMoments,
  getOneMouthPastBeforeNow,
  getTodayEndDate,
} from '@/core/time/dateHelpers'
import { type DATES_TYPE, DAYILY_TIME_TYPES, dayilyTimeTypes } from '@/core/time/dateRanges'

type RangeType = keyof typeof DAYILY_TIME_TYPES
type Range = { startDateText: string; endDateText: string }
type Figure = number | null | undefined

export type { ProfitRow }

/** What the custom-range dialog works on. */
export type CustomRange = {
  type?: keyof typeof DATES_TYPE
  text?: string
  minDate?: string
  maxDate?: string
}

const isMissing = (value: Figure) => value === null || value === undefined
const dayOf = ({ snapshotDate }: ProfitRow) => snapshotDate?.split(' ')[0]
const months = { '1M': 1, '3M': 3, '1Y': 12 }

/** The days from a month, three months or a year ago until today. */
export function getStartAndEndDateTexts(type: string): Range {
  if (!(type in DAYILY_TIME_TYPES)) throw new Error('dayilyTimeType is not correct.')
  if (type === DAYILY_TIME_TYPES.Customize) throw new Error('customize dayilyTimeType is not allow.')
  const endDateText = getTodayEndDate()
  return { startDateText: dateAdd(endDateText, -months[type as keyof typeof months], 'months')!, endDateText }
}

/** The margin account's profit and loss day by day. Days are the device's, as "YYYY-MM-DD". */
export class DailyProfit {
  result: { dates: string[]; data: ProfitReport } | null = null
  isLoading = false
  dayilyTimeCustomizeRecord: CustomRange | null = null
  dayilyTimeType: RangeType = DAYILY_TIME_TYPES['1M']
  startDateText = getOneMouthPastBeforeNow()
  endDateText = getTodayEndDate()
  private readonly life = new Lifetime()
  private turn = 0

  constructor(readonly req: Req) {
    makeAutoObservable<this, 'life' | 'turn'>(this, {
      req: false,
      life: false,
      turn: false,
      result: observableRef,
    })
  }

  /** Late responses are ignored after this. */
  dispose() {
    this.life.end()
  }

  get dayilyTimeTypeIndex() {
    return dayilyTimeTypes.indexOf(this.dayilyTimeType)
  }

  get ascDates() {
    return this.result?.dates ?? []
  }

  get startDate() {
    return this.ascDates[0]
  }

  get endDate() {
    return this.ascDates[this.ascDates.length - 1]
  }

  /** The loaded days' rows. The server's row of today lags behind the account's own figures, which replace it. */
  get bettingProfit(): ProfitRow[] {
    const { result, startDate, endDate } = this
    if (!result) return []
    const rows = (result.data.bettingProfit ?? []).filter((row) =>
      currentInRangeStartToEnd(dayOf(row), startDate, endDate),
    )
    const today = getTodayEndDate()
    return endDate === today ? [...rows.filter((row) => dayOf(row) !== today), todayRow(result.data)] : rows
  }

  get indexedBettingProfit() {
    const { cumulativeRoi, cumulativeProfit } = this.result?.data ?? {}
    const index: Record<string, ProfitDay> = Object.fromEntries(
      this.ascDates.map((date) => [date, { cumulativeRoi, cumulativeProfit }]),
    )
    for (const row of this.bettingProfit) {
      const date = dateConvertWithFormat(row.snapshotDate)
      if (!date || !index[date]) continue
      const { netIncome, tradeVolume, withdraw, deposit } = row
      const hasTransfers = !isMissing(withdraw) && !isMissing(deposit)
      const netTransfer = hasTransfers ? decimalOf(withdraw).minus(deposit!).toNumber() : undefined
      index[date] = { netIncome, cumulativeRoi, cumulativeProfit, netTransfer, tradeVolume }
    }
    return index
  }

  /** Undefined while today is not among the loaded days. */
  get todayPnl(): { value: Figure; cumulative: Figure; ratio?: number } | undefined {
    const today = this.indexedBettingProfit[getTodayEndDate()]
    if (!today || !this.result) return undefined
    const { netIncome } = today
    const { money, dailyTransferIn, dailyTransferOut, totalProfit } = this.result.data
    const pnl = { value: netIncome, cumulative: totalProfit }
    const stake = decimalOf(money).plus(decimalOf(dailyTransferIn)).minus(decimalOf(dailyTransferOut))
    if ([netIncome, money, dailyTransferIn, dailyTransferOut].some(isMissing) || stake.isZero()) return pnl
    return { ...pnl, ratio: decimalOf(netIncome).div(stake).times(100).toNumber() }
  }

  get overviewData() {
    const sum = (name: 'netIncome' | 'tradeVolume' | 'feeTotal' | 'deferFee') =>
      this.bettingProfit.reduce((total, row) => total.plus(decimalOf(row[name])), decimalOf(0)).toNumber()
    return {
      netIncome: sum('netIncome'),
      tradeVolume: sum('tradeVolume'),
      feeTotal: sum('feeTotal'),
      deferFee: sum('deferFee'),
    }
  }

  /** Loads the current range. */
  updateData(domain?: string, signal?: AbortSignal): Promise<void> {
    return this.load(this, this.dayilyTimeType, domain, signal)
  }

  async updateDayilyTimeType(type: RangeType): Promise<void> {
    await this.load(getStartAndEndDateTexts(type), type)
  }

  async updateDayilyTimeIndex(index: number): Promise<void> {
    await this.updateDayilyTimeType(dayilyTimeTypes[index]!)
  }

  /** Loads days of the user's choice, a year at most. */
  async updateCustomizeDayilyTimeType(startDateText: string, endDateText: string): Promise<void> {
    const isAllowed = startDateText && currentInRangeEndDatePastYear(startDateText, endDateText)
    if (!isAllowed) throw new Error('set Date Range error.')
    await this.load({ startDateText, endDateText }, DAYILY_TIME_TYPES.Customize)
  }

  /** Replaces the dialog's record, or writes into it. */
  updateDayilyTimeCustomizeRecord(record: CustomRange, replace = true) {
    if (replace || !this.dayilyTimeCustomizeRecord) this.dayilyTimeCustomizeRecord = record
    else Object.assign(this.dayilyTimeCustomizeRecord, record)
  }

  /**
   * Days, range type and figures change together when the response arrives; a failure changes none of them.
   */
  private async load({ startDateText, endDateText }: Range, type: RangeType, ...options: CallOptions) {
    this.turn += 1
    const { turn } = this
    const put = (values: Partial<DailyProfit>) => {
      if (turn === this.turn && !this.life.isOver) runInAction(() => Object.assign(this, values))
    }
    put({ isLoading: true })
    try {
      if (!startDateText) throw new Error('not found startDate.')
      if (!endDateText) throw new Error('not found endDate.')
      const [startDate, endDate] = [`${startDateText} 00:00:00`, `${endDateText} 23:59:59`]
      const dates = formatMoments(enumerateMomentsBetweenDates(startDate, endDate))
      if (!dates.length) throw new Error('not found dates.')
      const query = { startDate, endDate, page: 1, rows: dates.length }
      const { data } = await api.user.dailyProfit.fetchDayilyProfit(query, ...options)
      put({ result: { dates, data }, startDateText, endDateText, dayilyTimeType: type })
    } finally {
      put({ isLoading: false })
    }
  }
}

export type ProfitDay = {
  netIncome?: Figure
  cumulativeRoi?: Figure
  cumulativeProfit?: Figure
  netTransfer?: number
  tradeVolume?: Figure
}

/** Today from the account's own figures. In this row `withdraw` is money that came in, `deposit` money that left. */
const todayRow = (account: ProfitReport): ProfitRow => ({
  netIncome: account.todayProfit,
  tradeVolume: account.todayVolume,
  feeTotal: account.todayServiceCharge,
  deferFee: account.todayDeferFee,
  withdraw: account.dailyTransferIn,
  deposit: account.dailyTransferOut,
})
