/*
 * Turns the raw asset, risk, contract and position fields of a deal into numbers that can be
 * calculated with. Every entry is a function of the deal that reads its field when called and
 * stores nothing, so the raw value stays as received. The calculations of money, limits and ranges
 * read the results as properties of the deal under the same names.
 */
import { PERPETURL } from '@/core/trading/PERPETURL'
import { memberOf, notNegative, parseNum } from '../raw'
import type { Deal } from './Deal'

/** The server's figures as numbers. Most can't be below 0. */
export const numberGetters = {
  assetsAccbNum: (deal: Deal) => notNegative(deal.assets.accb),
  assetsAvailableBalanceNum: (deal: Deal) => notNegative(deal.assets.availableBalance),
  assetsFrozenNum: (deal: Deal) => notNegative(deal.assets.frozen),
  assetsPositionMarginNum: (deal: Deal) => notNegative(deal.assets.positionMargin),
  // Keeps its sign, because a loss is a negative figure that notNegative would hide.
  assetsUnrealisedPNLNum: (deal: Deal) => parseNum(deal.assets.unrealisedPNL),
  riskLeverageNum: (deal: Deal) => parseNum(deal.risk.leverage),

  contractFactorNum: (deal: Deal) => notNegative(deal.contractFactor),
  feeRateTakerNum: (deal: Deal) => notNegative(deal.feeRateTaker),
  marketPriceNum: (deal: Deal) => notNegative(deal.marketPrice),
  // A 0 counts as unknown here: markPrice then takes marketPriceNum instead.
  flagPriceNum: (deal: Deal) => notNegative(deal.flagPrice),
  maxUserVolumeNum: (deal: Deal) => notNegative(deal.maxUserVolume),
  maxDelegateNumNum: (deal: Deal) => notNegative(deal.maxDelegateNum),
  minDelegateNumNum: (deal: Deal) => notNegative(deal.minDelegateNum),
  minChangePriceNum: (deal: Deal) => notNegative(deal.minChangePrice),
  // The rates are shares of a base price, not percentages: with a base of 100, a minimum of 0.02
  // and a maximum of 0.05, priceLimits allows 98 to 105.
  openBuyLimitRateMaxNum: (deal: Deal) => notNegative(deal.openBuyLimitRateMax),
  openBuyLimitRateMinNum: (deal: Deal) => notNegative(deal.openBuyLimitRateMin),
  openSellLimitRateMaxNum: (deal: Deal) => notNegative(deal.openSellLimitRateMax),
  openSellLimitRateMinNum: (deal: Deal) => notNegative(deal.openSellLimitRateMin),
  pricePrecisionNum: (deal: Deal) => notNegative(deal.pricePrecision),
  basePrecisionNum: (deal: Deal) => notNegative(deal.basePrecision),
  priceOrderPrecisionNum: (deal: Deal) => notNegative(deal.priceOrderPrecision),
  currentPricePrecisionNum: (deal: Deal) => notNegative(deal.currentPricePrecision),
  sysPriceCoinPrecisionNum: (deal: Deal) => notNegative(deal.sysPriceCoinPrecision),

  positionSideNum: (deal: Deal) => memberOf(PERPETURL.SIDE_TYPES, deal.position.side),
  // Unlike the other prices here, this one isn't held at 0 or above, so its users must expect a
  // negative value.
  positionLiquidationPriceNum: (deal: Deal) => parseNum(deal.position.liquidationPrice),
  positionAvgCostPriceNum: (deal: Deal) => notNegative(deal.position.avgCostPrice),
  positionCurrentPositionNum: (deal: Deal) => notNegative(deal.position.currentPosition),
  positionMarginNum: (deal: Deal) => notNegative(deal.position.margin),
  positionLeverageNum: (deal: Deal) => notNegative(deal.position.leverage),
  positionMaxSubMarginNum: (deal: Deal) => notNegative(deal.position.maxSubMargin),
  positionMaxAddMarginNum: (deal: Deal) => notNegative(deal.position.maxAddMargin),
}
