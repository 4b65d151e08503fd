/** What is traded here. Products that share an `asset` follow the same price. */
export type Product = {
  kind: 'spot' | 'margin' | 'perpetual'
  /** The name in the initial configuration; perpetual contracts have none there. */
  code: string
  /** The code on the quote channels. */
  contractCode: string
  /** English and Chinese name. */
  name: string
  /**
   * Key into `assets`. It must exist there, because prices and decimals are looked up without a
   * check.
   */
  asset: string
  base: string
  currency: string
  /** Decimals of prices and of amounts. */
  priceDigit: number
  sizeDigit: number
  groups: string[]
  /**
   * For margin products this picks the group, and 'crypto' also changes the code, the name and the
   * highest leverage. Spot and perpetual products have one fixed value each.
   */
  zone: string
}

type Asset = {
  /**
   * The random walk starts here and is pulled back toward it. Limits and fees in dollars are also
   * converted at this price.
   */
  open: number
  digit: number
  /**
   * English and Chinese, split by a semicolon. The list of coins takes the part before it as the
   * full name.
   */
  name: string
  /** Volatility and turnover, relative to an ordinary coin. */
  volatility?: number
  turnover?: number
}

/** Opening price, decimals and names of everything that has a price. */
export const assets: Record<string, Asset> = {
  BTC: { open: 87250.5, digit: 1, name: 'Bitcoin;比特币', turnover: 12 },
  ETH: { open: 2931.42, digit: 2, name: 'Ethereum;以太坊', turnover: 7 },
  SOL: { open: 122.85, digit: 2, name: 'Solana;索拉纳', turnover: 3.5 },
  XRP: { open: 1.8642, digit: 4, name: 'Ripple;瑞波币', turnover: 2 },
  ADA: { open: 0.3581, digit: 4, name: 'Cardano;艾达币' },
  DOG: { open: 0.12435, digit: 5, name: 'Dogecoin;狗狗币' },
  LTC: { open: 77.61, digit: 2, name: 'Litecoin;莱特币' },
  LINK: { open: 12.338, digit: 3, name: 'Chainlink;链克' },
  DOT: { open: 1.721, digit: 3, name: 'Polkadot;波卡' },
  FIL: { open: 1.284, digit: 3, name: 'Filecoin;文件币' },
  CL: { open: 58.44, digit: 2, name: 'Crude Oil;原油', volatility: 0.4 },
  GC: { open: 4512.6, digit: 1, name: 'Gold;黄金', volatility: 0.3 },
  NQ: { open: 25610.25, digit: 2, name: 'Nasdaq 100;纳斯达克100', volatility: 0.3 },
  AAPL: { open: 273.81, digit: 2, name: 'Apple;苹果', volatility: 0.3 },
  TSLA: { open: 485.4, digit: 2, name: 'Tesla;特斯拉', volatility: 0.5 },
  EURUSD: { open: 1.17742, digit: 5, name: 'EUR/USD;欧元/美元', volatility: 0.1 },
  BNB: { open: 836.45, digit: 2, name: 'BNB;BNB' },
  SAND: { open: 0.1148, digit: 4, name: 'The Sandbox;沙盒' },
  PEP: { open: 0.0000071, digit: 8, name: 'Pepe;佩佩' },
}

/**
 * Group names with their coins. A coin may stand under several: SOL gets POS and NFT, in the order
 * of these keys.
 */
const spotThemes: Record<string, string[]> = {
  Defi: ['LINK'],
  POS: ['ETH', 'ADA', 'SOL'],
  Gray: ['BTC', 'ETH', 'LTC'],
  POW: ['BTC', 'LTC', 'DOG'],
  BSC: ['BNB'],
  NFT: ['SAND', 'SOL'],
  存储: ['FIL'],
  Polkadot: ['DOT', 'LINK'],
  LAYER2: ['LINK'],
  METAVERSE: ['SAND'],
  ANIMAL: ['DOG', 'PEP'],
}

/**
 * Dearer assets get more decimals, so that for prices from above 1 up to 100000 the smallest
 * amount is worth between 0.1 and 1 USDT. BTC at 87250.5 has a logarithm of about 4.94, which
 * gives 5 decimals; XRP at 1.8642 gives 1. Prices of 1 or less end at 0, whole coins.
 */
const sizeDigit = (asset: string) => Math.max(0, Math.min(5, Math.ceil(Math.log10(assets[asset]!.open))))

const spot = (base: string): Product => ({
  kind: 'spot',
  code: `${base}USDT_CC`,
  contractCode: `${base}USDT_CC`,
  name: `${base};${base}`,
  asset: base,
  base,
  currency: 'USDT',
  priceDigit: assets[base]!.digit,
  sizeDigit: sizeDigit(base),
  groups: Object.keys(spotThemes).filter((theme) => spotThemes[theme]!.includes(base)),
  zone: 'spot',
})

/**
 * A zone that is absent here, such as 'forex', leaves the product with an empty list of groups.
 */
const marginGroups: Record<string, string> = {
  crypto: '数字货币',
  deriv: '期货',
  ustock: '美股',
}

/**
 * `month` is added to the channel code only: CL with '2703' keeps the code 'CL' but is quoted as
 * 'CL2703'.
 */
const margin = (asset: string, zone: string, month = ''): Product => {
  const isCoin = zone === 'crypto'
  const code = isCoin ? `${asset}USDT` : asset
  return {
    kind: 'margin',
    code,
    contractCode: code + month,
    name: isCoin ? `${asset};${asset}` : assets[asset]!.name,
    asset,
    base: asset,
    currency: 'USDT',
    priceDigit: assets[asset]!.digit,
    sizeDigit: 2,
    groups: [marginGroups[zone] ?? []].flat(),
    zone,
  }
}

/**
 * The hyphen keeps 'BTC-USDT' apart from the margin product 'BTCUSDT'. Both live in one map of
 * instruments, keyed by channel code, where equal codes would replace each other.
 */
const perpetual = (base: string): Product => ({
  kind: 'perpetual',
  code: `${base}-USDT`,
  contractCode: `${base}-USDT`,
  name: `${base}USDT;${base}USDT`,
  asset: base,
  base,
  currency: 'USDT',
  priceDigit: assets[base]!.digit,
  sizeDigit: 0,
  groups: [],
  zone: 'usd',
})

/**
 * Built as the module loads, after `assets`, from which each builder reads the decimals.
 * `productsOf` keeps this order.
 */
export const products: Product[] = [
  ...['BTC', 'ETH', 'SOL', 'XRP', 'ADA', 'DOG', 'LTC', 'LINK', 'DOT', 'FIL', 'BNB', 'SAND', 'PEP'].map(spot),
  ...['BTC', 'ETH', 'SOL', 'XRP', 'LTC'].map((asset) => margin(asset, 'crypto')),
  ...['CL', 'GC', 'NQ'].map((asset) => margin(asset, 'deriv', '2703')),
  ...['AAPL', 'TSLA'].map((asset) => margin(asset, 'ustock')),
  margin('EURUSD', 'forex'),
  ...['BTC', 'ETH', 'SOL', 'XRP', 'ADA', 'DOG', 'LTC', 'LINK'].map(perpetual),
]

/**
 * Adds `count` spot pairs (C1, C2 and so on) for tests that need a long list. Call it before the exchange
 * starts.
 */
export function listMorePairs(count: number) {
  for (let number = 1; number <= count; number += 1) {
    const base = `C${number}`
    // The asset has to be entered before `spot` runs, which reads its price and decimals. C1 opens
    // at 1.1 and C10 at 2.
    assets[base] = { open: 1 + number / 10, digit: 4, name: `Coin ${number};硬币${number}` }
    products.push(spot(base))
  }
}

/**
 * Filters anew on each call, so a later call includes pairs that were added in the meantime.
 */
export const productsOf = (kind: Product['kind']) => products.filter((product) => product.kind === kind)
/**
 * Filled once, from the products listed when the module loads.
 */
export const productByCode = new Map(products.map((product) => [product.contractCode, product]))
