/*
 * Plays a user's steps on an order ticket and compares limit price, amount and total after each. A
 * fake launcher supplies balances and coin decimals, and quotes are passed in by hand, so each
 * figure can be worked out from the numbers in the test. Entering a figure and calculating the
 * other one are separate calls here, as they are on the ticket.
 */
import type { Launcher } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { UNIT_TYPES } from '@/core/trading/tradeTypes'
import { Item, type PairConfig } from '../Item'
import { Modal } from './Modal'
import { getIntegerPrecisionList, getMaxPrecision } from './stepLists'

/**
 * Balances by coin. The wallet reads them at each access, so a test can change one in the middle
 * and the ticket sees it.
 */
const money: Record<string, number> = {}
const wallet = {
  get toCrypto() {
    return Object.entries(money).map(([code, amount]) => ({ code, money: amount }))
  },
  update: jest.fn(),
}

beforeEach(() => {
  // The third decimal is more than USDT's scale of 2 allows, which shows that balances are cut to
  // 1000.12 and not rounded to 1000.13.
  Object.assign(money, { USDT: 1000.129, BTC: 1 })
  Store.setLogin(true)
  Core.install({
    user: { wallet },
    app: { currency: { obj: { USDT: { scale: 2 }, BTC: { scale: 8 } } } },
  } as unknown as Launcher)
})

/**
 * By default prices have one decimal and amounts four. Both codes are equal, so the quotes below
 * match the ticket.
 */
const ticketFor = (config: Partial<PairConfig> = {}) => {
  const item = new Item('BTCUSDT_CC')
  const names = { code: 'BTCUSDT_CC', contractCode: 'BTCUSDT_CC', name: 'BTC/USDT' }
  const coins = { currency: 'USDT', baseCurrency: 'BTC' }
  item.setConfig({ ...names, ...coins, priceDigit: 1, volumeMin: 0.0001, exchange: 'YAVRO', ...config })
  return new Modal(item, Core.Req)
}
const quote = (ticket: Modal, price: number) => ticket.update({ symbol: 'BTCUSDT_CC', price, prev: 100 })
/**
 * The fields hold text or numbers, so they are compared as numbers.
 */
const figures = ({ targetPrice, amount, total }: Modal) => [targetPrice, amount, total].map(Number)

// The first decimal that isn't 0 decides: 0.25 allows one decimal, not two, and 1e-7 allows seven.
it.each([
  [0.001, 3],
  [0.05, 2],
  [0.25, 1],
  [1e-7, 7],
  [10, 0],
  [1.5, 1],
  [undefined, 0],
])('with a smallest amount of %s cuts amounts to %d decimals', (volumeMin, digits) => {
  const ticket = ticketFor({ volumeMin })
  ticket.changeAmount('123.123456789')
  // Four characters are "123." and the decimals follow. Without decimals the point has to go too.
  expect(ticket.amount).toBe(digits ? '123.123456789'.slice(0, 4 + digits) : '123')
  ticket.changeAmount('')
  ticket.changePrice(-5)
  expect([ticket.amount, ticket.targetPrice]).toEqual([0, 0])
})

it('takes no market orders for pairs of certain venues', () => {
  // The venue is matched anywhere in the name and in either case. Such a ticket starts as a limit
  // order.
  const ticket = ticketFor({ exchange: 'viaGATE' })
  expect([ticket.hasMarket, ticket.isMarketPrice]).toEqual([false, false])
})

describe('amount and total', () => {
  it('spends or sells the whole balance when the maximum is entered', () => {
    const ticket = ticketFor()
    quote(ticket, 300)
    ticket.changeAmount(ticket.range.amountMax)
    ticket.changeTotalByCalc()
    // 3.3337 × 300 is 1000.11. The total is 1000.12 because the largest amount spends the whole
    // balance.
    expect(figures(ticket)).toEqual([300, 3.3337, 1000.12])
    ticket.changeDirect(false)
    ticket.changeTotal(ticket.range.totalMax)
    ticket.changeAmountByCalc()
    expect(figures(ticket)).toEqual([300, 1, 300])
  })

  it('never treats an entry as the whole balance while the limit price is empty', () => {
    const ticket = ticketFor()
    quote(ticket, 500)
    ticket.changeOrderType(1)
    ticket.changeDirect(false)
    ticket.changeTotal(100)
    ticket.changeAmountByCalc()
    // 100 / 500 = 0.2.
    expect(figures(ticket)).toEqual([500, 0.2, 100])
    // The largest total is now 0. Compared with that alone, the entered 100 would pass for the
    // whole balance.
    ticket.changePrice('')
    ticket.changeAmountByCalc()
    expect(figures(ticket)).toEqual([0, 0, 100])
    // The quote fills the empty limit price, and the kept total gives 100 / 400 = 0.25.
    quote(ticket, 400)
    expect(figures(ticket)).toEqual([400, 0.25, 100])

    ticket.changeDirect(true)
    ticket.setUnitType(UNIT_TYPES.AMOUNT)
    ticket.changeAmount(0.5)
    ticket.changePrice('')
    ticket.changeTotalByCalc()
    expect(figures(ticket)).toEqual([0, 0.5, 0])
    quote(ticket, 300)
    // Now the amount is the entered figure, so the total follows: 0.5 × 300 = 150.
    expect(figures(ticket)).toEqual([300, 0.5, 150])
  })

  // The last three columns are amount and total at prices of 500, 400 and 200. For example, a kept
  // total of 250 buys 250 / 400 = 0.625.
  it.each([
    ['amount', UNIT_TYPES.AMOUNT, [0.5, 250], [0.5, 200], [0.5, 100]],
    ['total', UNIT_TYPES.USDT, [0.5, 250], [0.625, 250], [1.25, 250]],
  ])('keeps the entered %s while prices move', (_, unit, entered, later, limited) => {
    const ticket = ticketFor()
    quote(ticket, 500)
    ticket.setUnitType(unit)
    ticket.changeAmount(entered[0])
    ticket.changeTotal(entered[1])
    quote(ticket, 400)
    // The limit price is left out, since it still stands at 500, the first quote that filled it.
    expect(figures(ticket).slice(1)).toEqual(later)
    // The limit price restarts from the last price, which differs from its initial value.
    quote(ticket, 200)
    ticket.changeOrderType(1)
    expect(figures(ticket)).toEqual([200, ...limited])
  })

  it('lets a guest try figures out', async () => {
    Store.setLogin(false)
    const ticket = ticketFor()
    expect(ticket.range).toMatchObject({ totalMax: 10000000, amountMax: 0 })
    quote(ticket, 200)
    // The limits lie 10% around the price of 200, and the guest's largest total of 10000000 buys
    // 50000.
    expect(ticket.range).toMatchObject({ priceMin: 180, priceMax: 220, amountMax: 50000 })
    expect(await ticket.setOrder()).toBeUndefined()
  })
})

it('shows its change against the first reference price there is', () => {
  const ticket = ticketFor()
  const symbol = 'BTCUSDT_CC'
  // A reference of 0 is passed over, so the second card is measured against its close: 49.5 is 1%
  // below 50. Without any reference the change is zero and counts as up.
  const rates = [
    { price: 101.256, prev: 100 },
    { price: 49.5, prev: 0, settle_price_yes: 0, close: 50 },
    { price: 5 },
  ].map((record) => {
    ticket.update({ symbol, ...record })
    return [ticket.price, ticket.isUp, ticket.rate]
  })
  expect(rates).toEqual([
    ['101.3', true, '+1.26%'],
    ['49.5', false, '-1.00%'],
    ['5.0', true, '+0.00%'],
  ])
})

describe('steps and slider', () => {
  it('lists the steps of a figure', () => {
    // The coarsest step is the power of ten at the figure's first digit. 0 has none and gives the
    // fallback.
    expect([345.6, 0.0345, 0].map((value) => getMaxPrecision(value, 'none'))).toEqual(['100', '0.01', 'none'])
    const lists = [
      getIntegerPrecisionList(345.6),
      getIntegerPrecisionList(345.6, '10'),
      getIntegerPrecisionList(0.5),
    ]
    expect(lists).toEqual([['100', '10', '1'], ['100', '10'], []])
  })

  it('moves through the steps of a field and back to the first', () => {
    const ticket = ticketFor()
    quote(ticket, 45.6)
    const seen = [1, 2, 3, 4].map(() => {
      ticket.switchPricePrecision()
      return ticket.pricePrecision
    })
    // For 45.6 with one decimal the steps are 10, 1 and 0.1, and the fourth switch starts over.
    expect(seen).toEqual(['10', '1', '0.1', '10'])
    ticket.changeActiveType(0)
    quote(ticket, 4.5)
    // The quote itself leaves the step at 10. Changing the side checks it against the price of 4.5
    // and makes it 1.
    ticket.changeDirect(false)
    expect(ticket.pricePrecision).toBe('1')
  })

  it('describes the slider of the total and disables it without a balance', () => {
    const ticket = ticketFor()
    quote(ticket, 200)
    ticket.changeSliderValue(500)
    expect(ticket.amount).toBe('2.5')
    expect(ticket.sliderOptions).toMatchObject({
      minimumValue: 0,
      maximumValue: 1000.12,
      value: 500,
      disabled: false,
    })
    // The options are calculated at each read, so the new balance counts without another quote.
    money.USDT = 0
    expect(ticket.sliderOptions.disabled).toBe(true)
  })
})

it('sends a limit order of a cheap coin without exponents and then clears itself', async () => {
  const connect = jest.spyOn(Core.Req, 'connect').mockResolvedValue({ message: 'done' })
  const ticket = ticketFor({ priceDigit: 9, volumeMin: 1, currency: 'USDT', baseCurrency: 'BTC' })
  ticket.changeOrderType(1)
  ticket.changePrice(0.00000012)
  ticket.changeAmount(1e6)
  ticket.changeTotalByCalc()
  expect(await ticket.setOrder()).toBe('done')
  // The request has type 0 for a limit order, while the ticket itself uses 1. The total is
  // 0.00000012 × 1000000 = 0.12.
  expect(connect.mock.calls[0]![0].data).toMatchObject({
    type: 0,
    buy: true,
    price: '0.00000012',
    volume: '1000000',
    totalAmount: '0.12',
    srcCurrency: 'USDT',
    desCurrency: 'BTC',
  })
  // The limit price outlasts the order; amount and total don't.
  expect(figures(ticket)).toEqual([0.00000012, 0, 0])
  expect(wallet.update).toHaveBeenCalled()
})
