/*
 * Builds a lookup from the name of a displayed or entered figure to a function that tells its
 * number of decimals for a given deal. Names are listed by group, each group has one rule, and
 * when the module loads every name is paired with the rule of its group. The rules run later, on
 * each call, and work from the deal's numeric getters, so they follow a change of contract.
 * Ranges, limits and slider steps read the results as properties of the deal and cut their values
 * with them.
 */
import { decimalOf } from '@/core/numbers/math'
import { parseTopDigit } from '@/core/numbers/steps'
import type { Deal } from './Deal'

/** The getters' names, in groups that have the same number of decimals. */
const names = {
  currentPrice: [
    'precisionBaseEditTriggerPrice',
    'precisionDealDetailOpenMarketPrice',
    'precisionDealDetailOpenFlagPrice',
    'precisionDealDetailPositionFlagPrice',
    'precisionDealDetailPositionMarketPrice',
    'precisionDealDetailPositionTriggerPriceTP',
    'precisionDealDetailPositionTriggerPriceSL',
    'precisionDealDetailCloseMarketPrice',
    'precisionDealDetailCloseFlagPrice',
    'precisionDealDetailCloseLimitPrice',
    'precisionDealDetailOrderFlagPrice',
    'precisionDealDetailOrderMarketPrice',
    'precisionDealDetailOrderTriggerPrice',
    'precisionDealDetailHistoryFlagPrice',
    'precisionDealDetailHistoryMarketPrice',
    'precisionListPositionMarketPrice',
    'precisionListPositionFlagPrice',
    'precisionListPositionTriggerPriceTP',
    'precisionListPositionTriggerPriceSL',
    'precisionListOrderMarketPrice',
    'precisionListOrderFlagPrice',
    'precisionListOrderTriggerPriceTP',
    'precisionListOrderTriggerPriceSL',
    'precisionListHistoryMarketPrice',
    'precisionListHistoryFlagPrice',
    'precisionProductMarketPrice',
    'precisionProductFlagPrice',
    'precisionProductTimePrice',
    'precisionProductDepthPrice',
    'precisionMarketPrice',
  ],
  total: [
    'precisionBaseFeeRateMaker',
    'precisionBaseFeeRateTaker',
    'precisionBaseEditTotal',
    'precisionBaseEditMargin',
    'precisionDealDetailOpenAvailableBalance',
    'precisionDealDetailOpenTotal',
    'precisionDealDetailOpenMargin',
    'precisionDealDetailOpenTotalValue',
    'precisionDealDetailOpenFee',
    'precisionDealDetailPositionProfitLoss',
    'precisionDealDetailPositionMargin',
    'precisionDealDetailPositionTotalValue',
    'precisionDealDetailPositionAppendMargin',
    'precisionDealDetailPositionEstimateProfit',
    'precisionDealDetailPositionEstimateLoss',
    'precisionDealDetailCloseTotal',
    'precisionDealDetailCloseProfitLoss',
    'precisionDealDetailHistoryDealTotal',
    'precisionDealDetailHistoryTradePnl',
    'precisionDealDetailHistoryMakerFee',
    'precisionDealDetailHistoryTakerFee',
    'precisionListPositionProfitLoss',
    'precisionListPositionMargin',
    'precisionListHistoryTradePnl',
    'precisionProductDepthTotal',
  ],
  fee: ['precisionDealDetailHistoryFee'],
  amount: [
    'precisionBaseEditAmount',
    'precisionDealDetailOpenAmount',
    'precisionDealDetailPositionAmount',
    'precisionDealDetailCloseOrderAmount',
    'precisionDealDetailCloseAmount',
    'precisionDealDetailOrderFilledVolume',
    'precisionDealDetailOrderOrderVolume',
    'precisionDealDetailHistoryFilledVolume',
    'precisionListOrderAmount',
    'precisionProductDepthAmount',
    'precisionProductTradeAmount',
  ],
  orderQty: [
    'precisionBaseOrderQty',
    'precisionDealDetailOpenOrderQty',
    'precisionDealDetailCloseOrderQty',
    'precisionProductDepthOrderQty',
  ],
  orderPrice: [
    'precisionBaseEditPrice',
    'precisionDealDetailOpenLimitPrice',
    'precisionDealDetailOrderOrderPrice',
    'precisionDealDetailOrderAvgFilledPrice',
    'precisionDealDetailHistoryAvgFilledPrice',
    'precisionListOrderOrderPrice',
    'precisionListHistoryDealPrice',
  ],
  price: [
    'precisionDealDetailPositionLiquidationPrice',
    'precisionDealDetailPositionEstimateLiquidationPrice',
    'precisionDealDetailPositionOpenPrice',
    'precisionDealDetailPositionClosePrice',
    'precisionDealDetailCloseOpenPrice',
    'precisionDealDetailHistoryLiquidationPrice',
    'precisionListPositionOpenPrice',
    'precisionListPositionLiquidationPrice',
  ],
  base: ['precisionDealDetailCloseAvailableBalance'],
  percent: ['precisionDealDetailPositionMaginRatio', 'precisionDealDetailPositionRetrunOnEquity'],
  whole: [
    'precisionBaseEditLeverage',
    'precisionDealDetailOpenLeverage',
    'precisionDealDetailPositionLeverage',
    'precisionDealDetailOrderOrderTransacted',
    'precisionDealDetailHistoryOrderTransacted',
    'precisionListPositionRetrunOnEquity',
  ],
} as const

type Group = keyof typeof names
/**
 * The names stay literal types because the table is declared as const. Without that they would
 * widen to string, and a misspelt name would no longer be caught by the compiler.
 */
type Name = (typeof names)[Group][number]

/**
 * A new group doesn't compile until it has a rule here. The amount rule falls through to
 * parseTopDigit when the contract size is whole: 0.25 has 2 decimals and gives 2, while 10 has
 * none and gives -1, meaning amounts in tens.
 */
const decimals: Record<Group, (deal: Deal) => number> = {
  // Trigger prices belong to this group, so this also sets the gap that besideFillPrice leaves:
  // with 2 decimals and a fill at 100, a long order's take-profit starts at 100.01 and its
  // stop-loss ends at 99.99.
  currentPrice: (deal) => deal.currentPricePrecisionNum,
  total: (deal) => deal.sysPriceCoinPrecisionNum,
  // Two decimals finer than the totals: a coin precision of 2 gives fees 4 decimals.
  fee: (deal) => deal.sysPriceCoinPrecisionNum + 2,
  // All decimals: contracts of 0.25 coins make amounts such as 0.75.
  amount: ({ contractFactorNum }) => decimalOf(contractFactorNum).dp() || parseTopDigit(contractFactorNum),
  // Follows the leading digit of the smallest order: a minimum of 0.01 gives 2, a minimum of 100
  // gives -2.
  orderQty: (deal) => parseTopDigit(deal.minDelegateNumNum),
  // Covers the limit price for opening; the one for closing is in the currentPrice group, so the
  // two can differ in decimals.
  orderPrice: (deal) => deal.priceOrderPrecisionNum,
  price: (deal) => deal.pricePrecisionNum,
  base: (deal) => deal.basePrecisionNum,
  // Independent of the contract. Return on equity has these 2 decimals in the position's details
  // but none in the position list, where its name is in the whole group.
  percent: () => 2,
  whole: () => 0,
}

/**
 * Object.entries types its keys as plain strings, hence the cast. A name put in two groups would
 * silently get the rule of the later one, because Object.fromEntries keeps the last pair.
 */
const entries = Object.entries(names).flatMap(([group, members]) =>
  members.map((name) => [name, decimals[group as Group]]),
)

/** How many decimals each figure of the perpetual screens and requests has; below 1 it is a whole number. */
export const precisionGetters: Record<Name, (deal: Deal) => number> = Object.fromEntries(entries)
