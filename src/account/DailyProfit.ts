import { computedStruct, makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import { api } from '@/core/net/api/api'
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
} from '@/core/time/dateHelpers'
import { type DATES_TYPE, DAYILY_TIME_TYPES, dayilyTimeTypes } from '@/core/time/dateRanges'
import { serverDay, untilNextServerDay } from '@/core/time/serverTime'

type RangeType = keyof typeof DAYILY_TIME_TYPES
type Days = { startDateText: string; endDateText: string }
type Range = Days & { dayilyTimeType: RangeType }
type Figure = number | null | undefined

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
export function getStartAndEndDateTexts(type: string): Days {
  if (!(type in DAYILY_TIME_TYPES)) throw new Error('dayilyTimeType is not correct.')
  if (type === DAYILY_TIME_TYPES.Customize) throw new Error('customize dayilyTimeType is not allow.')
  const endDateText = serverDay()
  return { startDateText: dateAdd(endDateText, -months[type as keyof typeof months], 'months')!, endDateText }
}

/** The margin account's profit and loss day by day. Days are the servers', as "YYYY-MM-DD". */
export class DailyProfit {
  /** The account's own figures of `today` stand beside its rows. */
  result: { dates: string[]; today: string; data: ProfitReport } | null = null
  isLoading = false
  dayilyTimeCustomizeRecord: CustomRange | null = null
  dayilyTimeType: RangeType = DAYILY_TIME_TYPES['1M']
  startDateText = getStartAndEndDateTexts(this.dayilyTimeType).startDateText
  endDateText = serverDay()
  private today = serverDay()
  /** What the user wants to see in place of the current range. */
  private change?: Range
  private readonly life = new Lifetime()
  private readonly report = new Loader({
    ask: () => this.ask(),
    take: (loaded) => Object.assign(this, loaded, { today: serverDay() }),
    life: this.life,
  })

  constructor(readonly req: Req) {
    makeAutoObservable<this, 'life' | 'report' | 'change'>(this, {
      req: false,
      life: false,
      report: false,
      change: false,
      result: observableRef,
      // A day that is selected in the chart stays so when the same figures load again.
      ascDates: computedStruct,
      indexedBettingProfit: computedStruct,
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
    const { today, data } = result
    return endDate === today ? [...rows.filter((row) => dayOf(row) !== today), todayRow(today, data)] : rows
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
    const today = this.indexedBettingProfit[this.today]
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
  updateData(): Promise<void> {
    return this.load()
  }

  /** Loads it again. The old figures stay until then. */
  refresh(): Promise<void> {
    return this.report.reload()
  }

  async updateDayilyTimeType(type: RangeType): Promise<void> {
    await this.load({ dayilyTimeType: type, ...getStartAndEndDateTexts(type) })
  }

  async updateDayilyTimeIndex(index: number): Promise<void> {
    await this.updateDayilyTimeType(dayilyTimeTypes[index]!)
  }

  /** Loads days of the user's choice, a year at most. */
  async updateCustomizeDayilyTimeType(startDateText: string, endDateText: string): Promise<void> {
    const isAllowed = startDateText && currentInRangeEndDatePastYear(startDateText, endDateText)
    if (!isAllowed) throw new Error('set Date Range error.')
    await this.load({ dayilyTimeType: DAYILY_TIME_TYPES.Customize, startDateText, endDateText })
  }

  /** Loads each new day as it begins, except into days of the user's choice. Returns a stop function. */
  followDays(): () => void {
    const today = serverDay()
    const isOld = this.result ? this.result.today !== today : this.isLoading
    if (isOld && this.dayilyTimeType !== DAYILY_TIME_TYPES.Customize) this.report.reload()
    this.today = today
    this.life.later('day', untilNextServerDay(), () => this.followDays())
    return () => this.life.cancel('day')
  }

  /** Replaces the dialog's record, or writes into it. */
  updateDayilyTimeCustomizeRecord(record: CustomRange, replace = true) {
    if (replace || !this.dayilyTimeCustomizeRecord) this.dayilyTimeCustomizeRecord = record
    else Object.assign(this.dayilyTimeCustomizeRecord, record)
  }

  /** Changes the range when its figures are there. A failure changes nothing. */
  private async load(change?: Range) {
    if (change) {
      this.change = change
      this.report.overtake()
    }
    this.isLoading = true
    await this.report.load()
    if (this.change === change) this.change = undefined
    runInAction(() => {
      this.isLoading = false
    })
    if (this.report.hasFailed) throw this.report.failure
  }

  private async ask() {
    const { dayilyTimeType, startDateText, endDateText } = this.change ?? this.currentRange()
    const today = serverDay()
    const [startDate, endDate] = [`${startDateText} 00:00:00`, `${endDateText} 23:59:59`]
    const dates = formatMoments(enumerateMomentsBetweenDates(startDate, endDate))
    const query = { startDate, endDate, page: 1, rows: dates.length }
    const { data } = await api.user.dailyProfit.fetchDayilyProfit(query)
    return { result: { dates, today, data }, dayilyTimeType, startDateText, endDateText }
  }

  /** A month or a year ends today, whenever it was chosen. */
  private currentRange(): Range {
    const { dayilyTimeType, startDateText, endDateText } = this
    const isOwn = dayilyTimeType === DAYILY_TIME_TYPES.Customize
    const days = isOwn ? { startDateText, endDateText } : getStartAndEndDateTexts(dayilyTimeType)
    return { dayilyTimeType, ...days }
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
const todayRow = (today: string, account: ProfitReport): ProfitRow => ({
  snapshotDate: today,
  netIncome: account.todayProfit,
  tradeVolume: account.todayVolume,
  feeTotal: account.todayServiceCharge,
  deferFee: account.todayDeferFee,
  withdraw: account.dailyTransferIn,
  deposit: account.dailyTransferOut,
})
