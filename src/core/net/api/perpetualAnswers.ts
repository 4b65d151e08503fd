import * as is from '../answers'

/** Figures are kept as they are sent, which is mostly as texts. */
const figure = is.maybe(is.figure)
const allFigures = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, is.figure])) as Record<Name, typeof is.figure>

export const listedContract = is.record({ symbol: is.key, alias: is.maybe(is.text) })
export type ListedContract = is.Checked<typeof listedContract>

export const contractDetail = is.some({
  /** In lower case. */
  symbol: is.key,
  alias: is.text,
  priceSymbol: is.text,
  baseSymbol: is.text,
  settleCoin: is.text,
  depthConfig: is.text,
  ...allFigures('contractFactor', 'feeRateTaker', 'feeRateMaker', 'leverageLevel', 'minChangePrice'),
  ...allFigures('maxUserVolume', 'maxDelegateNum', 'minDelegateNum', 'flagPrice', 'indexPrice', 'fundRate'),
  pricePrecision: is.digits,
  basePrecision: is.digits,
  priceOrderPrecision: is.digits,
  currentPricePrecision: is.digits,
})

/** The last time that a date can hold. */
const lastDate = 8.64e15

export type ContractDetail = is.Checked<typeof contractDetail>

export const funding = is.some({
  symbol: is.key,
  /** Milliseconds. A countdown to anything but a date can't be drawn. */
  nextFundTime: is.where(is.number, (time) => time >= 0 && time <= lastDate),
  thirdPriceWeight: is.id,
  ...allFigures('flagPrice', 'indexPrice', 'fundRate'),
})
export type Funding = is.Checked<typeof funding>

export const riskTier = is.some(allFigures('maxUserLeverage', 'maxVolume', 'maintenanceMargins', 'leverage'))
/** Every contract has tiers; without them no order would fit. */
export const riskTiers = is.filled(
  is.rows(is.where(riskTier, (tier) => 'maxUserLeverage' in tier && 'maxVolume' in tier)),
)

export const accountFigures = [
  'equity',
  'accb',
  'availableBalance',
  'canWithdrawAmount',
  'frozen',
  'positionMargin',
  'unrealisedPNL',
  'breakevened',
  'bonusAmount',
  'limitsAmount',
] as const

/** An account without a single figure is invalid: it would count as zeros. */
const account = is.where(is.some(allFigures(...accountFigures)), (all) =>
  accountFigures.some((name) => name in all),
)

/** The futures account, in an answer and in a frame. */
export const assets = is.record({
  equitySum: is.maybe(is.figure),
  accounts: is.unlessAbsent(is.record({ USDT: is.unlessAbsent(account) })),
})
export type RawAssets = is.Checked<typeof assets>

/** The user's settings for a contract. What is missing stays as it is known. */
export const setting = is.some({ symbol: is.key, ...allFigures('leverageLevel', 'marginType') })
export type ServerSetting = is.Checked<typeof setting>

/** A take-profit or stop-loss order. */
const planOrder = is.some({ orderId: is.id, ...allFigures('strategyType', 'priceType', 'triggerPrice') })

export const position = is.record({
  positionId: is.text,
  symbol: is.key,
  /** "1" long, "2" short. */
  side: figure,
  marginType: figure,
  /** Contracts held, and those not reserved by a close order. */
  currentPosition: figure,
  availPosition: figure,
  avgCostPrice: figure,
  liquidationPrice: figure,
  closeOrderPrice: figure,
  margin: figure,
  leverage: figure,
  /** The rates of the maintenance margin and of the fee for a liquidation. */
  mmr: figure,
  r: figure,
  maxAddMargin: figure,
  maxSubMargin: figure,
  orders: is.maybe(is.rows(planOrder)),
})
export type PositionRecord = is.Checked<typeof position>

/** An open order: a limit order, or the take-profit or stop-loss of a position. */
export const order = is.record({
  orderId: is.text,
  symbol: is.key,
  /** "1" buys, "2" sells. */
  side: figure,
  /** The server's order type; a cancellation sends it back. */
  orderType: is.maybe(is.id),
  /** Contracts ordered and filled. */
  volume: figure,
  dealVolume: figure,
  price: figure,
  avgPrice: figure,
  strategyType: figure,
  triggerPrice: figure,
  priceType: figure,
  preConditionOrders: is.maybe(is.rows(planOrder)),
  ctime: is.numberOrZero,
  mtime: is.numberOrZero,
})
export type OrderRecord = is.Checked<typeof order>

/** One fill of an order. */
export const trade = is.record({
  id: is.id,
  symbol: is.key,
  /** The order that filled. */
  entrustId: is.maybe(is.id),
  time: is.numberOrZero,
  side: figure,
  type: is.maybe(is.id),
  dealPrice: figure,
  /** Contracts. */
  dealVolume: figure,
  fee: figure,
  tradePnl: figure,
  leverageLevel: figure,
})
export type TradeRecord = is.Checked<typeof trade>

/** A position that was closed in part or in full. */
export const closedPosition = is.record({
  symbol: is.key,
  side: figure,
  /** Contract size in the base coin. */
  unitQuantity: figure,
  avgPrice: figure,
  avgClosePrice: figure,
  /** Contracts closed, and the position's peak size. */
  closedVolume: figure,
  maxOpenInterest: figure,
  pnl: figure,
  /** 1 partly closed, 2 fully closed. */
  status: figure,
  marginType: figure,
  ctime: is.numberOrZero,
  mtime: is.numberOrZero,
})
export type ClosedPositionRecord = is.Checked<typeof closedPosition>

/** One movement of the futures account. */
export const transaction = is.record({
  id: is.maybe(is.id),
  /** The kind of movement, such as "Main2Fun". */
  type: is.textOrEmpty,
  /** Below 0 for money out. */
  amount: figure,
  currency: is.textOrEmpty,
  symbol: is.textOrEmpty,
  time: is.maybe(is.time),
})
export type Transaction = is.Checked<typeof transaction>

/** A history without `data` has no rows. */
export const pageOf = <Row>(row: is.Shape<Row>) =>
  is.data(is.orEmpty(is.record({ pageData: is.list(row), totalCount: is.numberOrZero })))
