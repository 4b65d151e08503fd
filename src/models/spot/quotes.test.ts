/*
 * Feeds prices into quote rows, quote cards and the list of recent trades, and compares the texts
 * and marks that they show. Rows get theirs as raw text through Data, which finds the row by its
 * code; cards and trades are updated directly. The expected values fix rounding, signs and the
 * direction of a move.
 */
import { runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Turnover } from '../Turnover'
import { Brief } from './Brief'
import { Chart } from './Chart'
import { Data } from './Data'
import { Item } from './Item'

const itemFor = (base: string, more = {}) => {
  const code = `${base}USDT_CC`
  const item = new Item(code)
  item.setConfig({
    code,
    contractCode: code,
    name: `${base}/USDT;比特币`,
    currency: 'USDT',
    priceDigit: 2,
    ...more,
  })
  return item
}

describe('a quote row', () => {
  // Equal prices carry a minus sign, and a previous price of 0 gives a rate of 0.00%. The rate
  // uses unrounded prices: 0.00001 of 0.00012 is 8.33%, though the gap shows as 0.00.
  it.each([
    ['101', '100', '+1.00', '+1.00%'],
    ['100', '100', '-0.00', '-0.00%'],
    ['99.5', '100', '-0.50', '-0.50%'],
    ['101', '0', '+101.00', '0.00%'],
    ['0.00013', '0.00012', '+0.00', '+8.33%'],
    // Halves that a double can't hold.
    ['1.005', '1', '+0.00', '+0.50%'],
    ['101.005', '0', '+101.01', '0.00%'],
  ])('reads %s after %s as %s and %s', (price, prev, gap, rate) => {
    const row = new Brief(itemFor('BTC').config)
    runInAction(() => row.insert('1', price, prev))
    row.calculateGap()
    row.calculateRate()
    expect([row.gap, row.rate]).toEqual([gap, rate])
  })

  it('is changed by its own records only, and ignores broken ones', () => {
    const pairs = { BTCUSDT_CC: itemFor('BTC'), ETHUSDT_CC: itemFor('ETH') }
    Store.addSpotGroup('all', Object.keys(pairs))
    const data = new Data(pairs, Core.Req)
    data.create(Object.keys(pairs))
    const [btc, eth] = Store.dataSpot.all as Brief[]
    const count = Store.countData_Spot
    // Records are separated by ";". An unknown pair, an empty record, a price that is no number
    // and an empty price come before the one good record, which must still be read.
    data.processing(
      'XRPUSDT_CC,1,2;;BTCUSDT_CC,1,oops,3;BTCUSDT_CC,1,,3;ETHUSDT_CC,1,101,100,100.9,2,101.1,3,105,95,1000',
    )
    expect(btc).toMatchObject({ price: 0, gap: null })
    expect(eth).toMatchObject({
      price: '101',
      buyVolume: '2',
      sellVolume: '3',
      max: '105',
      min: '95',
      total: '1000',
    })
    // The whole text counts as one change, however many records it has.
    expect([Store.countData_Spot, data.isFirstLoading]).toEqual([count + 1, false])
    // The mark compares with the price before, not with the reference price: 9.9 is below 10, but
    // counts as a rise from 0. A repeated price gives null.
    const fluxes = ['9.9', '10.1', '10.1', '10'].map((price) => {
      data.processing(`BTCUSDT_CC,0,${price},10`)
      return btc!.flux
    })
    expect(fluxes).toEqual([true, true, null, false])
  })

  it('is found by the descriptions that screens look for', () => {
    const { config } = itemFor('BTC')
    const codes = ['BTCUSDT_CC', 'BTCUSDT', 'EURX']
    // EURX doesn't contain USDT, so the whole configured name is shown.
    expect(codes.map((code) => new Brief({ ...config, code }).des)).toEqual([
      'BTC/_CCUSDT',
      'BTC/USDT',
      config.name,
    ])
  })
})

describe('a quote card', () => {
  it('marks moves of the price as it is shown', () => {
    const card = new Chart(itemFor('BTC'))
    // A new volume at the same price clears the mark to null, while the last record, an exact
    // repetition, leaves it as it was.
    const seen = [
      { price: 101.256, volume: 1 },
      { price: 101.256, volume: 2 },
      { price: 101.2, volume: 2 },
      { price: 101.2, volume: 2 },
    ].map((record) => {
      card.update({ symbol: 'BTCUSDT_CC', prev: 100, ...record })
      return [card.price, card.flux]
    })
    expect(seen).toEqual([
      ['101.26', true],
      ['101.26', null],
      ['101.20', false],
      ['101.20', false],
    ])
    card.update({ symbol: 'ETHUSDT_CC', price: 1 })
    expect(card).toMatchObject({ price: '101.20', rate: '+1.20%', isUp: true, isFirstLoading: false })
  })

  // The currency is cut out of the name, or out of the code for type FT: "BTCUSDT_CC" becomes
  // "BTC_CC".
  it.each([
    [{}, 'BTC/;比特币', 'USDT'],
    [{ type: 'FT' }, 'BTC_CC', 'USDT'],
    [{ code: 'BTC3L_CC' }, 'BTC3L', ''],
    [{ code: 'BTCEUR_CC' }, 'BTCEUR_CC', ''],
  ])('names its coins with %j', (more, crypto, currency) => {
    expect(new Chart(itemFor('BTC', more))).toMatchObject({ crypto, currency })
  })
})

it('shows the last 30 trades with the most decimals seen', () => {
  jest.useFakeTimers()
  const trades = new Turnover()
  // Taken off its object on purpose: the timer function must work unbound.
  const { initUpdateDataTimer } = trades
  const stop = initUpdateDataTimer()
  // The 32 trades push out the first two, but the five decimals of 0.00123 still count for
  // `sizeDigit`.
  for (const size of ['0.5', '0.00123', ...Array(30).fill('2')]) {
    trades.update({ direction: 1, price: '1', size, time: 0 })
  }
  expect(trades.data).toHaveLength(0)
  jest.advanceTimersByTime(100)
  stop()
  expect([trades.data.length, trades.data[29]!.size, trades.sizeDigit]).toEqual([30, '2', 5])
  // The timer has stopped, so this trade is stored but not published.
  trades.update({ direction: 2, price: '1', size: '1', time: 1 })
  jest.advanceTimersByTime(1000)
  expect(trades.data[0]!.direction).toBe(1)
  jest.useRealTimers()
})
