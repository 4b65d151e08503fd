import type { Product } from './products'

const allDay = { amOpenTime: '00:00', amCloseTime: '24:00' }
/** Times that aren't used: some servers send null, others an empty text. */
const noBreaks = { holiday: '', pmOpenTime: null, pmCloseTime: null, niteOpenTime: '', niteCloseTime: '' }

const names = ({ code, contractCode, name, currency, priceDigit }: Product) => ({
  code,
  contractCode,
  name,
  currency,
  priceDigit,
})

export const spotConfig = (product: Product) => ({
  ...names(product),
  ...allDay,
  ...noBreaks,
  type: 'CH',
  // Screens append the quote coin themselves.
  name: `${product.base};${product.base}`,
  baseCurrency: product.base,
  volumeMin: Number((10 ** -product.sizeDigit).toFixed(product.sizeDigit)),
  exchange: 'YAVRO',
})

export const marginConfig = (product: Product) => ({
  ...names(product),
  ...allDay,
  ...noBreaks,
  type: 'FT',
  defer: true,
  deferFee: 0.1,
  depositList: [10, 20000],
  leverList: [1, product.zone === 'crypto' ? 100 : 50],
  leverShowList: [10, 20, 50],
  stopLossList: [-0.05, -0.9],
  stopProfitList: [0.05, 9],
  maxHoldOne: 1000000,
  maxHoldAll: 3000000,
})

/** Fee formula, and the fee in thousandths of an order's value. */
export const chargeUnit = (product: Product) => ({ chargeUnitList: [1, product.kind === 'spot' ? 1 : 0.6] })
