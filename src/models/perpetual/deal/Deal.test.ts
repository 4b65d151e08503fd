/*
 * Drives a deal through its setters and update methods, then reads back the form's state and the
 * ranges, figures and steps derived from it. The tests start from a new deal with a mark price of
 * 100, a last price of 101 and 1000 in the account, and the expected numbers rest on these. The
 * form fills in a price and resets its steps after a delay, so the clock is faked and moved by
 * hand.
 */
import { autorun } from 'mobx'
import { Store } from '@/core/Store'
import { Deal } from './Deal'

/**
 * One contract is 0.001 of the base coin, which makes the smallest order, 1 contract, an amount of
 * 0.001.
 */
const config = {
  code: 'btc-usdt',
  contractCode: 'BTC-USDT',
  alias: 'BTCUSDT',
  brand: 'QZR',
  contractFactor: '0.001',
  feeRateTaker: '0.0005',
  flagPrice: '100',
  maxUserVolume: 500000,
  maxDelegateNum: 400000,
  minDelegateNum: 1,
  minChangePrice: '0.5',
  openBuyLimitRateMin: 0.5,
  openBuyLimitRateMax: 0.1,
  openSellLimitRateMin: 0.05,
  openSellLimitRateMax: 0.6,
  leverageLevel: 100,
  pricePrecision: 3,
  priceOrderPrecision: 1,
  currentPricePrecision: 2,
  basePrecision: 4,
}
const tiers = [
  { maxUserLeverage: 50, maxVolume: '20000', maintenanceMargins: 0.01 },
  { maxUserLeverage: 20, maxVolume: '50000', maintenanceMargins: 0.02 },
  { maxUserLeverage: 100, maxVolume: '5000', maintenanceMargins: 0.005 },
]
const position = {
  symbol: 'btc-usdt',
  positionId: '7',
  side: '1',
  marginType: 2,
  leverage: '20',
  currentPosition: '2000',
  avgCostPrice: '100',
  liquidationPrice: '90',
  margin: '10',
  maxSubMargin: '50',
  maxAddMargin: '500',
  orders: [{ orderId: '9', strategyType: '2', priceType: '2', triggerPrice: '95', ctime: 1 }],
}

/**
 * The deal reads this and `crossProfit` through functions, so a test may reassign them after the
 * deal is built. MobX does not see such a change, but a computed value read outside a reaction is
 * worked out afresh.
 */
let notional: { position: number; order: number }
let crossProfit: number
let deal: Deal
beforeEach(() => {
  jest.useFakeTimers()
  notional = { position: 0, order: 0 }
  crossProfit = 0
  Store.setLogin(true)
  deal = new Deal(
    config,
    { total: { 'BTC-USDT': { price: '101', isUp: true, rate: '+1.00%' } } },
    () => notional,
    () => undefined,
    () => crossProfit,
  )
  deal.updateRisks(tiers)
  deal.updateSysCoinPrecision({ sysPriceCoinPrecision: 2, sysBaseCoinPrecision: 6 })
  deal.updateAssets({ accb: '1000', positionMargin: 0, frozen: '0', unrealisedPNL: '0' })
  deal.updateRealTimeMarketPrice()
})
afterEach(() => jest.useRealTimers())

describe('what it takes in', () => {
  it.each<[string, (deal: Deal, value: never) => void, (deal: Deal) => unknown, [unknown, unknown][]]>([
    [
      'side',
      (d, v) => d.setSide(v),
      (d) => d.side,
      [
        ['2', 2],
        [3, 0],
        ['long', 0],
        [undefined, 0],
      ],
    ],
    [
      'order type',
      (d, v) => d.setOrderType(v),
      (d) => d.orderType,
      [
        [4, 4],
        [6, 0],
      ],
    ],
    [
      'leverage',
      (d, v) => d.setLeverage(v),
      (d) => d.leverage,
      [
        [0, 1],
        ['12.5', 12.5],
        ['x', 1],
        [undefined, 1],
      ],
    ],
    [
      'amount',
      (d, v) => d.setAmount(v),
      (d) => d.amount,
      [
        ['1.5', 1.5],
        [-1, 0],
        ['', 0],
        [Number.POSITIVE_INFINITY, 0],
      ],
    ],
  ])('%s', (_, set, get, cases) => {
    // The cases share one deal, so a bad value must replace the good one before it: side '2' gives
    // 2, then 3 gives 0.
    const seen = cases.map(([value]) => {
      set(deal, value as never)
      return get(deal)
    })
    expect(seen).toEqual(cases.map(([, expected]) => expected))
  })

  it('keeps what a configuration leaves out and notifies no observer of unchanged values', () => {
    const seen: unknown[] = []
    const end = autorun(() => seen.push([deal.flagPrice, deal.position, deal.risk, deal.assets]))
    deal.updateConfig({ flagPrice: '100' })
    deal.updateAssets({ accb: '1000', positionMargin: 0, frozen: '0', unrealisedPNL: '0' })
    // Only two of the three tiers, in another order. The observer stays quiet only if the deal
    // keeps its present list.
    deal.updateRisks([...tiers].sort((a, b) => a.maxUserLeverage - b.maxUserLeverage).slice(0, 2))
    expect(seen).toHaveLength(1)
    deal.updateConfig({ flagPrice: '99' })
    expect(seen).toHaveLength(2)
    expect(deal).toMatchObject({ alias: 'BTCUSDT', aliasPair: 'BTC/USDT', flagPriceNum: 99 })
    end()
  })
})

describe('how much may be opened', () => {
  beforeEach(() => {
    deal.setLeverage(20)
    deal.setOrderType(1)
    deal.setLimitPrice(100)
  })

  // At price 100 and leverage 20, 1000 buys 200, and two fees of 0.0005 on 20 times the money take
  // 2%, leaving 196. At 101 it buys 198.02, each losing 1 against the mark price, so (1000 -
  // 198.02) × 20 × 0.98 / 101 gives 155.631. A running loss of 100 leaves 900, hence 176.4. At
  // leverage 100 the tier's volume of 5000 is the tighter limit: 5000 / 100 = 50, or 40 once 1000
  // of it is used.
  it.each([
    ['money less both fees', {}, 196],
    ['a price above the mark price books a loss at once', { limitPrice: 101 }, 155.631],
    ['a running loss of cross positions', { crossProfit: -100 }, 176.4],
    ['a running profit changes nothing', { crossProfit: 100 }, 196],
    ['the risk tier of the leverage', { leverage: 100 }, 50],
    ['what positions and orders of the contract use of the tier', { leverage: 100, notional: 1000 }, 40],
    ['no tier allows the leverage', { leverage: 120 }, 0],
  ])(
    '%s',
    (_, changes: {
      limitPrice?: number
      crossProfit?: number
      leverage?: number
      notional?: number
    }, most) => {
      if (changes.limitPrice) deal.setLimitPrice(changes.limitPrice)
      if (changes.leverage) deal.setLeverage(changes.leverage)
      crossProfit = changes.crossProfit ?? 0
      notional = { position: changes.notional ?? 0, order: 0 }
      expect(deal.rangeAmount).toEqual({ min: 0.001, max: most })
    },
  )
})

it('bounds prices by the mark price to open and by the last price to close', () => {
  deal.setOrderType(1)
  expect(deal.rangePrice).toEqual({ min: 50, max: 110 })
  deal.setSide(2)
  expect(deal.rangePrice).toEqual({ min: 95, max: 160 })
  // Closing a long is a sale, so the sell rates now apply to the last price: 101 × 0.95 = 95.95
  // and 101 × 1.6 = 161.6, which the price step of 0.5 turns into 95.5 and 161.5.
  deal.updatePositionByEditMode(position, 3)
  expect(deal.rangePrice).toEqual({ min: 101, max: 101 })
  deal.setOrderType(4)
  expect(deal.rangePrice).toEqual({ min: 95.5, max: 161.5 })
  expect(deal.rangeAmount).toEqual({ min: 0.001, max: 2 })
})

it('allows no price that is a step beyond what the exchange takes', () => {
  deal.updateConfig({ minChangePrice: '0.1', flagPrice: '56' })
  deal.setOrderType(1)
  deal.setSide(2)
  // 56 × 0.95 and 56 × 1.6 fall exactly on the 0.1 step, so a floating-point remainder must not
  // move either bound to the next step.
  expect(deal.rangePrice).toEqual({ min: 53.2, max: 89.6 })
})

it('shows a position as it stands and what may be changed', () => {
  deal.updatePositionByEditMode(position, 2)
  deal.updateConfig({ flagPrice: '90' })
  // The position is 2000 × 0.001 = 2 of the base coin, bought at 100. The mark price of 90 makes
  // that a loss of 20, the stop at 95 a loss of 10, and the margin is 200 / 20 = 10.
  expect(deal).toMatchObject({
    side: 1,
    limitPrice: 100,
    leverage: 20,
    calcProfitLoss: -20,
    calcMargin: 10,
    calcEstimateProfit: 0,
    calcEstimateLoss: -10,
    takeProfit: { orderId: 0, priceType: 1, triggerPrice: 0 },
    stopLoss: { orderId: '9', priceType: 2, triggerPrice: 95 },
    estimateLiquidationPrice: 90,
    input: { leverage: '20', appendMargin: '0', takeProfit: '', stopLoss: '95.00' },
    rangeAppendMargin: { min: 0, max: 500 },
    rangeTriggerPriceTP: { min: 100, max: 1010 },
    rangeTriggerPriceSL: { min: 90, max: 100 },
    rangeLeverage: { min: 1, max: 100 },
  })
  deal.setAppendMarginType(2)
  // The running loss counts against what may be taken out: 50 - 20 = 30.
  expect(deal.rangeAppendMargin).toEqual({ min: 0, max: 30 })
})

it('lets a position be closed to its last contract', () => {
  deal.updateConfig({ ...config, contractFactor: '0.3' })
  deal.updatePositionByEditMode({ ...position, currentPosition: '3' }, 3)
  // In floating point 3 × 0.3 is just below 0.9, and cutting that would leave part of the position
  // open.
  expect(deal.rangeAmount.max).toBe(0.9)
})

describe('the steps of a field', () => {
  beforeEach(() => {
    deal.setLeverage(20)
    deal.setEditType(2)
  })

  it('offers a tenth and a hundredth of the range and wraps around', () => {
    expect(deal.precisionDigitList.amount).toEqual([0, -1])
    deal.changeDigit(5)
    expect(deal.digit.amount).toBe(5)
    // 5 is not among the offered digits, so the first move up lands on the first of them. The
    // second reaches the last, and the move down returns.
    const walk = [true, true, false].map((up) => {
      deal.switchDigit(up)
      return deal.digit.amount
    })
    expect(walk).toEqual([0, -1, 0])
    expect(deal.sliderOptions).toMatchObject({ minimumValue: 0.001, step: 1, disabled: false })
  })

  it('gives an account without money no slider', () => {
    deal.updateAssets({ accb: 0 })
    expect(deal.sliderOptions.disabled).toBe(true)
  })
})

describe('the price that a switch to the order form fills in later', () => {
  it('is the last price at that moment, to the digit that the form shows', () => {
    deal.updateOpenOrderEditValue()
    deal.updateRealTimeMarketPrice({ marketPrice: '102.37' })
    jest.advanceTimersByTime(1000)
    // Cut, not rounded: 102.37 would round to 102.4.
    expect(deal).toMatchObject({ limitPrice: 102.3, input: { price: '102.3' } })
    deal.updateRealTimeMarketPrice({ marketPrice: '103.48' })
    deal.resetOpen()
    expect(deal).toMatchObject({ limitPrice: 103.4, input: { price: '103.4' } })
  })

  // The act comes 100 ms before the price is due. A late price that survived it would show as 102,
  // the quote set afterwards; 101 is the quote that `resetOpen` itself found.
  it.each<[string, () => void, number]>([
    ['a price that somebody gave', () => deal.setLimitPrice(97), 97],
    ['an open position', () => deal.updatePositionByEditMode(position, 2), 100],
    ['a close', () => deal.updatePositionByEditMode(position, 3), 0],
    ['a form put back', () => deal.resetOpen(), 101],
  ])('leaves %s alone', (_, act, price) => {
    deal.updateOpenOrderEditValue()
    jest.advanceTimersByTime(900)
    act()
    deal.updateRealTimeMarketPrice({ marketPrice: '102' })
    jest.advanceTimersByTime(2000)
    expect(deal.limitPrice).toBe(price)
  })

  it('resets the steps once, after the last switch', () => {
    deal.updateOpenOrderEditValue()
    jest.advanceTimersByTime(1000)
    deal.updatePositionByEditMode(position, 3)
    deal.setDigit({ amount: 3 })
    // The steps are due 1500 ms after the close. The reset from the first switch would have come
    // 500 ms after it and wiped the 3, so the second switch must replace it.
    jest.advanceTimersByTime(1499)
    expect(deal.digit.amount).toBe(3)
    jest.advanceTimersByTime(1)
    expect(deal.digit).toEqual(deal.precisionDefault)
  })
})
