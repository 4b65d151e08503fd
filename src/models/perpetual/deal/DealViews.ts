/*
 * Turns the raw figures of the account, the contract and the position into numbers under names
 * ending in Num. Each entry is a function of the deal that withGetters adds as a getter on top of
 * DealForm. The risk and range classes calculate with these names and so need not parse the raw
 * values again.
 */
import { PERPETURL } from '@/core/trading/PERPETURL'
import { memberOf, notNegative, parseNum } from '../raw'
import { withGetters } from '../withGetters'
import { DealForm } from './DealForm'

/** The raw figures as numbers; all but those that may be a loss are not below 0. */
export const DealViews = withGetters(DealForm, {
  assetsAccbNum: ({ assets }) => notNegative(assets.accb),
  assetsAvailableBalanceNum: ({ assets }) => notNegative(assets.availableBalance),
  assetsFrozenNum: ({ assets }) => notNegative(assets.frozen),
  assetsPositionMarginNum: ({ assets }) => notNegative(assets.positionMargin),
  // Keeps its sign, because a loss has to stay negative.
  assetsUnrealisedPNLNum: ({ assets }) => parseNum(assets.unrealisedPNL),
  riskLeverageNum: ({ risk }) => parseNum(risk.leverage),

  // Converts contracts into amounts. It can be 0, so code that divides by it has to check first,
  // as calcOrderQty does.
  contractFactorNum: (deal) => notNegative(deal.contractFactor),
  feeRateTakerNum: (deal) => notNegative(deal.feeRateTaker),
  marketPriceNum: (deal) => notNegative(deal.marketPrice),
  flagPriceNum: (deal) => notNegative(deal.flagPrice),
  maxUserVolumeNum: (deal) => notNegative(deal.maxUserVolume),
  maxDelegateNumNum: (deal) => notNegative(deal.maxDelegateNum),
  minDelegateNumNum: (deal) => notNegative(deal.minDelegateNum),
  // The price step to which DealRanges brings its prices.
  minChangePriceNum: (deal) => notNegative(deal.minChangePrice),
  // The four rates are fractions of a price, not percentages: priceLimits adds the Max rates to 1
  // and subtracts the Min rates from it. As none is below 0, the lower limit cannot rise above the
  // price itself.
  openBuyLimitRateMaxNum: (deal) => notNegative(deal.openBuyLimitRateMax),
  openBuyLimitRateMinNum: (deal) => notNegative(deal.openBuyLimitRateMin),
  openSellLimitRateMaxNum: (deal) => notNegative(deal.openSellLimitRateMax),
  openSellLimitRateMinNum: (deal) => notNegative(deal.openSellLimitRateMin),
  pricePrecisionNum: (deal) => notNegative(deal.pricePrecision),
  basePrecisionNum: (deal) => notNegative(deal.basePrecision),
  priceOrderPrecisionNum: (deal) => notNegative(deal.priceOrderPrecision),
  currentPricePrecisionNum: (deal) => notNegative(deal.currentPricePrecision),
  sysPriceCoinPrecisionNum: (deal) => notNegative(deal.sysPriceCoinPrecision),

  positionSideNum: ({ position }) => memberOf(PERPETURL.SIDE_TYPES, position.side),
  // Read with parseNum, so unlike the average cost it is not kept from going below 0. It serves as
  // one end of a position's stop loss range.
  positionLiquidationPriceNum: ({ position }) => parseNum(position.liquidationPrice),
  positionAvgCostPriceNum: ({ position }) => notNegative(position.avgCostPrice),
  positionCurrentPositionNum: ({ position }) => notNegative(position.currentPosition),
  positionMarginNum: ({ position }) => notNegative(position.margin),
  positionLeverageNum: ({ position }) => notNegative(position.leverage),
  // The two margin limits are the starting point for the ranges of removing and adding margin; the
  // profit or loss and the balance narrow them further there.
  positionMaxSubMarginNum: ({ position }) => notNegative(position.maxSubMargin),
  positionMaxAddMarginNum: ({ position }) => notNegative(position.maxAddMargin),
})
