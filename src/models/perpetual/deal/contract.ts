import type { Raw } from '../raw'

/** The fields that describe a contract, with their values before its configuration is known. Kept as received. */
export const noContract = {
  contractType: 0 as Raw,
  brand: '',
  /** The lower-case symbol by which the server knows the contract; `code` is the upper-case one. */
  id: '',
  code: '',
  alias: '',
  priceCoin: '',
  baseCoin: '',
  marginCoin: '',
  /** Contract size in the base coin. */
  contractFactor: 0 as Raw,
  feeRateTaker: 0 as Raw,
  feeRateMaker: 0 as Raw,
  depthConfig: '',
  nextFundRateTime: 0 as Raw,
  /** Largest position, largest and smallest order, in contracts. */
  maxUserVolume: 0 as Raw,
  maxDelegateNum: 0 as Raw,
  minDelegateNum: 0 as Raw,
  minChangePrice: 0 as Raw,
  openBuyLimitRateMax: 0 as Raw,
  openBuyLimitRateMin: 0 as Raw,
  openSellLimitRateMax: 0 as Raw,
  openSellLimitRateMin: 0 as Raw,
  leverageLevel: 0 as Raw,
  maximumDelegation: 0 as Raw,
  pricePrecision: 0 as Raw,
  basePrecision: 0 as Raw,
  priceOrderPrecision: 0 as Raw,
  volumePrecision: 0 as Raw,
  currentPricePrecision: 0 as Raw,
}
export type ContractFields = typeof noContract

/** Fields that have another name in the configuration. */
const configKeys: Record<string, string> = {
  id: 'code',
  code: 'contractCode',
  priceCoin: 'priceSymbol',
  baseCoin: 'baseSymbol',
  marginCoin: 'settleCoin',
}

/** The contract fields that a configuration has a value for. */
export function contractFieldsOf(config: object): Partial<ContractFields> {
  const given: Record<string, unknown> = { ...config }
  const entries = Object.keys(noContract).map((name) => [name, given[configKeys[name] ?? name]])
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined))
}
