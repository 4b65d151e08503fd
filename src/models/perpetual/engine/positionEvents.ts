import * as is from '@/core/net/answers'

/** The exchange's report on an order, a close or a margin change. `s` and `f` count closes and failures. */
const positionEvent = is.some({ type: is.key, code: is.id, s: is.id, f: is.id })
export const positionEvents = is.rows(positionEvent)
export type PositionEvent = is.Checked<typeof positionEvent>

export type Notice = {
  /** A dictionary key and its placeholders. */
  key: string
  values?: Record<string, unknown>
  hasIcon: boolean
}

const tips = 'tradeSheet.perpetual.tips.'
export const orderPlaced = `${tips}submitSuccessfully`
export const settingsChanged = 'common.1'

const reloading = [
  'ADD_BOOK',
  'CANCELLED',
  'CANCEL_ALL',
  'CLOSED',
  'CLOSED_ALL',
  'MATCHED',
  'COLLECT_FUND_RATE',
]
const withIcon = ['CANCELLED', 'CANCEL_ALL', 'CLOSED', 'CLOSED_ALL']

const keyByType: Record<string, string> = {
  ADD_BOOK: orderPlaced,
  CANCELLED: `${tips}revokeOrderSuccess`,
  CANCEL_ALL: `${tips}revokeOrderSuccess`,
  CLOSED: `${tips}revokeSuccess`,
  CLOSED_ALL: `${tips}revoke`,
  CANCEL_FAILED: `${tips}cancelFailed`,
  LEVERAGE_AND_MARGIN: settingsChanged,
  LEVERAGE_AND_MARGIN_FAIL: `${tips}appendMarginFaild`,
}

/** The exchange's refusal codes. The seven-digit one is no typo. */
const keyByCode: Record<string, string> = {
  100010: `${tips}orderFailed`,
  100048: `${tips}orderLimit`,
  100034: `${tips}orderPriceLessThenLiqPrice`,
  1000024: `${tips}positionVolumeZero`,
  100020: `${tips}orderPrecisionError`,
  100028: `${tips}orderPriceMinError`,
  100027: `${tips}orderPriceMaxError`,
  100033: `${tips}orderLiqPriceMaxError`,
  100012: `${tips}insufficientMargin`,
  100007: `${tips}positionLockedError`,
  100008: `${tips}orderNumError`,
  100022: `${tips}orderPriceZeroError`,
  200008: `${tips}contractCodeError`,
  100049: `${tips}marketPriceError`,
}

/** Whether orders and positions may have changed. A message without events only says that something did. */
export const changesPositions = (events: PositionEvent[]) =>
  !events.length || events.some(({ type = '', code }) => Number(code) === 200 || reloading.includes(type))

export const changesSettings = (events: PositionEvent[]) =>
  events.some(({ type }) => type === 'LEVERAGE_AND_MARGIN')

/** The notice to show: that of the first event that has one. */
export function noticeOf(events: PositionEvent[]): Notice | undefined {
  for (const { type = '', code, s, f } of events) {
    // Codes come as texts or numbers; both must match.
    const key = keyByCode[String(code)] ?? keyByType[type]
    const values = type === 'CLOSED_ALL' ? { success: s, fail: f } : undefined
    if (key) return { key, values, hasIcon: withIcon.includes(type) }
  }
  return undefined
}
