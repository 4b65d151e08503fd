/*
 * Runs the perpetual engine against a simulated exchange, from the start through trading to the
 * end of the session. One app serves the whole file, and the tests build on each other: prices,
 * leverage, positions and subscriptions left by one are used by later ones, so their order
 * matters. The usual pattern is to change something at the exchange or through the engine, and
 * then wait with `passes` until the stores show it. Expected figures are mostly taken from the
 * exchange's own calculation and not written out.
 */
import BigNumber from 'bignumber.js'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { answered, passes } from '@/testing/soon'
import { trader } from '@/testing/startApp'
import { startPerpetual } from '@/testing/startPerpetual'
import { cardFigures } from '../card'
import { Chart } from './Chart'

const code = 'BTC-USDT'
const { OPEN, POSITION, CLOSE } = PERPETURL.EDIT_MODE_TYPES
const { LONG, SHORT } = PERPETURL.SIDE_TYPES
const { LIMIT, MARKET, MARKET_CLOSE, LIEMIT_CLOSE } = PERPETURL.ORDER_TYPES
/**
 * A longer wait for the cases whose first answer is refused, since the engine pauses before it
 * asks again.
 */
const afterRetry = 4500

let app: Awaited<ReturnType<typeof startPerpetual>>
beforeAll(async () => {
  app = await startPerpetual(({ exchange, launcher }) => {
    // Both lists that the start depends on are refused at first, so the app gets its contracts
    // only by retrying.
    for (const path of ['contract/list', 'listAll']) exchange.faults.refuse(path, { status: 500 }, 1)
    launcher.perpetual.startData('market')
    launcher.perpetual.startChart(code)
    launcher.perpetual.startInfo('perpetual_product')
  })
})
afterAll(() => app.end())

/**
 * These are functions because `app` is only set in `beforeAll`, and because a reload can put new
 * rows in the lists. A row kept in a variable may be out of date after the next change.
 */
const deal = () => app.perpetual.deal[code]!
const contract = () => app.exchange.perpetual.contract(code)
const account = () => app.exchange.perpetual.account(app.exchange.users.all[0]!)
const position = () => app.perpetual.position.data[0]!

/**
 * A trigger's side is opposite to that of the position it closes. Strategy type 1 is the
 * take-profit and 2 the stop-loss: for a long opened near 90000 they are set at 95000 and 88000.
 */
const trigger = (side: number, strategyType: number, triggerPrice: string) => ({
  side,
  symbol: 'btc-usdt',
  strategyType,
  triggerPrice,
  price: triggerPrice,
  priceType: 1,
  source: 2,
  opType: 1,
  type: MARKET_CLOSE,
})

describe('for everybody', () => {
  it('knows its contracts after a failed start, once', async () => {
    const { perpetual } = app
    expect(perpetual.forChart.map((item) => item.code)).toContain('SOL-USDT')
    expect(Store.perpetualGroup).toHaveLength(1)
    expect(deal()).toMatchObject({
      id: 'btc-usdt',
      aliasPair: 'BTC/USDT',
      brand: 'QZR',
      contractFactorNum: 0.001,
    })
    expect(deal().sysPriceCoinPrecisionNum).toBeGreaterThan(0)
    // A repeated start returns true at once and loads nothing again.
    expect(await app.start()).toBe(true)
    await passes(() => expect(perpetual.data!.dailyQuotesData).toHaveProperty(code))
    await passes(() => expect(perpetual.fundRateCountdown).toBeGreaterThan(0))
  })

  it('follows prices, trades and the order book', async () => {
    const { exchange, perpetual } = app
    // The exchange must know the subscription before the price changes, or the tick could go out
    // with nobody listening.
    await passes(() =>
      expect(exchange.quotes.subscriptions.some(({ charts }) => charts.includes(code))).toBe(true),
    )
    exchange.market.setPrice('BTC', 90000)
    exchange.tick()
    const price = contract().last.toFixed(1)
    const flagPrice = contract().mark.toFixed(1)
    await passes(() => {
      expect(deal()).toMatchObject({ marketPrice: price, flagPrice })
      expect(perpetual.chart[code]).toMatchObject({ price, flagPrice })
      expect(Store.dataPerpetual.usd!.find((row) => row.code === code)).toMatchObject({ price, flagPrice })
    })
    perpetual.turnover[code]!.updateShowData()
    expect(perpetual.turnover[code]!.data[0]!.price).toBe(price)
    const book = perpetual.depth[code]!
    await passes(() => {
      book.updateShowData(true)
      const best = contract().instrument.levels('bids', 20)
      expect(book.data.map(({ bid }) => [Number(bid!.price), Number(bid!.orderQty)])).toEqual(best)
    })
  })

  it('marks moves of the price as it is shown', () => {
    const card = new Chart(app.perpetual.total[code]!)
    // The card starts at price 0, so the first message is a rise. With one decimal, 101.16 and
    // 101.19 look the same and give no direction, while 101.09 is shown lower and counts as a
    // fall.
    const moves = [101.16, 101.16, 101.19, 101.09].map((price) => {
      const message = { symbol: code, price }
      card.update(message, cardFigures(message, card.priceDigit))
      return card.flux
    })
    expect(moves).toEqual([true, undefined, undefined, false])
  })

  it('keeps mark prices while one of two screens still shows them', async () => {
    const { exchange, perpetual } = app
    await perpetual.startInfo('perpetual_trade')
    // The product screen's subscription dates from `beforeAll`. Ending it must leave the one under
    // the trade screen's key, and the changed premium moves the mark price so that a fresh value
    // has to arrive.
    await perpetual.endInfo('perpetual_product')
    contract().premium = 0.0003
    exchange.tick()
    await passes(() => expect(deal().flagPrice).toBe(contract().mark.toFixed(1)))
  })

  it.each([
    ['SOL-USDT', { status: 502 }],
    ['ETH-USDT', { text: '{"code":200,"data":[{"maxVolume":null}]}' }],
  ])('asks again for the risk tiers of %s, without which nothing can be ordered', async (code, answer) => {
    const { exchange, perpetual } = app
    // The second case has a good status but a tier without a volume, which must count as a failure
    // too. The refusal is set before the contract is chosen, because choosing it sends the
    // request.
    exchange.faults.refuse('risk/list', answer, 1)
    perpetual.setConfigData({ code, editMode: OPEN })
    await passes(() => expect(perpetual.deal[code]!.rangeAmount.max).toBeGreaterThan(0), afterRetry)
  })

  it('keeps the mark price when an answer has none', async () => {
    const { exchange, perpetual } = app
    exchange.faults.refuse('commonInfo/sol-usdt', { text: '{"code":200,"data":{"flagPrice":null}}' }, 1)
    perpetual.setConfigData({ code: 'SOL-USDT', editMode: OPEN })
    // The old mark price would satisfy the check straight away, so the test waits for the answer
    // itself before looking.
    await answered()
    expect(perpetual.deal['SOL-USDT']!.flagPriceNum).toBeGreaterThan(0)
  })
})

describe('for a trader', () => {
  beforeAll(async () => {
    const { perpetual, session } = app
    await session.login(trader)
    // The engine waits half a second after a login before it loads the account, so the money and
    // the leverage can't be read at once.
    await passes(() => expect(perpetual.funds.accounts.USDT.accb).toBe(5000))
    await passes(() => expect(deal().risk.leverage).toBe(20))
    await perpetual.updateAgreement()
    expect(perpetual.isAccept).toBe(false)
    await perpetual.setAccept()
    perpetual.setConfigData({ code, editMode: OPEN })
    await passes(() => expect(deal().risk.list).not.toEqual([]))
    deal().setLeverage(20)
  })

  it.each([
    ['market', 'long', MARKET, LONG],
    ['limit', 'long', LIMIT, LONG],
    ['limit', 'short', LIMIT, SHORT],
  ])('offers for a %s order %s what the exchange takes, and no more', async (_, __, type, side) => {
    deal().setOrderType(type)
    deal().setSide(side)
    deal().setLimitPrice(side === LONG ? 90300 : 89800)
    const price = type === LIMIT ? new BigNumber(deal().limitPrice) : undefined
    const limits = app.exchange.perpetual.limits(account().user, code, side as 1, price)
    // The exchange counts in contracts and the form in coins. A contract is 0.001 BTC, so a limit
    // of 100 contracts reads 0.1, and the minimum is one contract.
    expect(deal().rangeAmount).toEqual({ min: 0.001, max: limits.contracts.times(0.001).toNumber() })
    expect(deal().rangePrice).toEqual({ min: limits.price.min.toNumber(), max: limits.price.max.toNumber() })
    expect(deal().rangeLeverage.max).toBe(limits.leverage)
    // One contract above the maximum must be refused. `toFixed(3)` removes the floating-point
    // remainder of the sum.
    deal().setAmount((deal().rangeAmount.max + 0.001).toFixed(3))
    await expect(deal().setOrder([])).rejects.toMatchObject({ message: 'Insufficient margin' })
  })

  it('opens a position at the market, with take-profit and stop-loss', async () => {
    const { perpetual, toasts } = app
    deal().setOrderType(MARKET)
    deal().setSide(LONG)
    deal().setAmount(0.1)
    await deal().setOrder([trigger(SHORT, 1, '95000'), trigger(SHORT, 2, '88000')])
    // A sent order empties the amount but keeps the chosen side.
    expect(deal()).toMatchObject({ amount: 0, side: LONG, input: { amount: '0', price: deal().marketPrice } })

    await passes(() => expect(perpetual.position.data).toHaveLength(1))
    const [holding] = account().holdings
    expect(position()).toMatchObject({
      amount: 0.1,
      profitLoss: holding!.profit.toNumber(),
      cost: Number(holding!.margin.toFixed(8)),
      aliasPair: ['BTC', 'USDT'],
    })
    await passes(() => expect(perpetual.order.data.map(({ price }) => price)).toEqual(['95000', '88000']))
    const { flagPrice, liquidationPrice } = position()
    // The row follows the contract's live mark price. At the liquidation price the margin is used
    // up, so the ratio reads 100; afterwards the real mark price is put back for the checks that
    // follow.
    perpetual.total[code]!.setConfig({ flagPrice: liquidationPrice })
    expect(position().marginRatio).toBeCloseTo(100, 4)
    perpetual.total[code]!.setConfig({ flagPrice })
    await passes(() => expect(toasts).toEqual(['tradeSheet.perpetual.tips.submitSuccessfully']))
  })

  it('changes leverage, margin and triggers of a position', async () => {
    const { exchange, perpetual } = app
    perpetual.setConfigData({ code, editMode: POSITION, position: position() })
    await perpetual.setLeverage(25)
    await passes(() => expect(deal().position.leverage).toBe('25'))
    const { positionId } = position()

    // Works out where liquidation would be with 100 more margin. For a long that is a lower price,
    // and once the margin is really added the exchange must arrive at the same figure.
    deal().updateEstimatedLiquidationPrice(100)
    const expected = () => Number(perpetual.position.data[0]!.liquidationPrice)
    const before = expected()
    await passes(() => expect(deal().estimateLiquidationPrice).toBeLessThan(before))
    const estimate = deal().estimateLiquidationPrice
    await perpetual.position.setPositionMargin({ symbol: code, positionId, type: 1, amount: 100 })
    await passes(() => expect(expected()).toBe(estimate))
    // What can be taken out again is the added 100 less a current loss: a loss of 3 leaves 97,
    // while a profit adds nothing.
    expect(deal().rangeAppendMarginReduce.max).toBeCloseTo(100 + Math.min(0, deal().calcProfitLoss), 6)

    const { orderId } = deal().positionOrdersTakeProfitNum!
    const order = { positionId, symbol: deal().id, side: SHORT, type: MARKET_CLOSE, orderId, id: orderId }
    const price = { price: '96000', triggerPrice: '96000', priceType: 2, strategyType: 1 }
    await perpetual.position.updateConditionOrder({ ...order, ...price })
    await passes(() =>
      expect(deal().positionOrdersTakeProfitNum).toMatchObject({ triggerPrice: 96000, priceType: 2 }),
    )
    const stopLoss = deal().positionOrdersStopLossNum!
    await perpetual.order.revoke({ orderId: stopLoss.orderId, symbol: 'btc-usdt', orderType: 2 })
    await passes(() => expect(deal().positionOrdersStopLossNum).toBeUndefined())
    // One plan is left at the exchange, the take-profit, as only the stop-loss was revoked.
    expect(exchange.perpetual.account(account().user).holdings[0]!.plans).toHaveLength(1)
  })

  it('closes a position in part at a price and then whole', async () => {
    const { exchange, perpetual } = app
    const close = (orderQty: string, type: number, price?: number) => {
      const { positionId, symbol, side } = position()
      const fields = { brand: 'QZR', positionId, symbol, orderQty, side: side!, type, price }
      return perpetual.position.revoke(fields)
    }
    perpetual.setConfigData({ code, editMode: CLOSE, position: position() })
    expect(deal().rangeAmount).toEqual({ min: 0.001, max: 0.1 })
    // A limit close of 40 of the 100 contracts reserves them at once, so 60 are available. The
    // position itself shrinks to 60 only when the market passes 91000.
    await close('40', LIEMIT_CLOSE, 91000)
    await passes(() => expect(position().availPosition).toBe('60'))
    exchange.market.setPrice('BTC', 91010)
    exchange.tick()
    await passes(() => expect(position().currentPosition).toBe('60'))
    const money = account().balance
    await close('60', MARKET_CLOSE)
    await passes(() => expect(perpetual.position.data).toEqual([]))
    expect(account().balance.gt(money)).toBe(true)
    await passes(() => expect(perpetual.funds.accounts.USDT.accb).toBe(Number(account().balance.toFixed(8))))
    await passes(() => expect(app.toasts).toContain('✓ tradeSheet.perpetual.tips.revokeSuccess'))
  })

  it('lists a limit order with its triggers until the market fills it', async () => {
    const { exchange, perpetual } = app
    perpetual.setConfigData({ code, editMode: OPEN })
    deal().setOrderType(LIMIT)
    deal().setSide(SHORT)
    deal().setLimitPrice(92000)
    deal().setAmount(0.02)
    await deal().setOrder([trigger(LONG, 2, '93000')])
    await passes(() => expect(perpetual.order.data).toHaveLength(1))
    expect(perpetual.order.data[0]).toMatchObject({
      amount: 0.02,
      transactedRate: 0,
      marginType: 2,
      preConditionOrders: [{ strategyType: '2', triggerPrice: '93000' }],
    })
    // The value is the amount times the limit price: 0.02 × 92000 = 1840.
    expect(perpetual.getPositionOrderTotalValueByCode(code)).toEqual({ position: 0, order: 1840 })
    exchange.market.setPrice('BTC', 92010)
    exchange.tick()
    // The order fills at its own price of 92000, though the market stands at 92010, and its
    // trigger passes to the new position.
    await passes(() => expect(position()).toMatchObject({ side: '2', avgCostPrice: '92000.00000000' }))
    expect(position().orders).toMatchObject([{ strategyType: '2', triggerPrice: '93000' }])
  })

  it('takes funding, and loses the position where the exchange said', async () => {
    const { exchange, perpetual } = app
    const before = account().balance
    // Makes funding due now. The position is a short, which receives the payment here, so the
    // balance grows.
    exchange.perpetual.nextFundTime = Date.now()
    exchange.tick()
    expect(account().balance.gt(before)).toBe(true)
    await passes(() => expect(perpetual.funds.accounts.USDT.accb).toBe(Number(account().balance.toFixed(8))))
    // The stop-loss at 93000 has to go first, as it could close the position before the price gets
    // to liquidation.
    await perpetual.order.revokeAll()
    const price = Number(position().liquidationPrice)
    // A short is liquidated by a rising price: 100 below the limit it survives, and 1 above it is
    // lost.
    exchange.market.setPrice('BTC', price - 100)
    exchange.perpetual.tick(Date.now())
    expect(account().holdings).toHaveLength(1)
    exchange.market.setPrice('BTC', price + 1)
    exchange.perpetual.tick(Date.now())
    await passes(() => expect(perpetual.position.data).toEqual([]))
    expect(account().trades.at(-1)).toMatchObject({ type: PERPETURL.ORDER_TYPES.LIQUIDATION })
  })

  it('calculates cross positions together', async () => {
    const { exchange, perpetual } = app
    const desk = exchange.perpetual
    // Type 1 is cross margin. It is set for both contracts before they are opened, directly at the
    // exchange and not through the order form.
    for (const name of [code, 'ETH-USDT']) desk.setMarginType(account(), desk.contract(name), 1)
    const open = (name: string, contracts: number, side: 1 | 2) =>
      desk.open(account(), desk.contract(name), {
        side,
        volume: new BigNumber(contracts),
        attached: [],
      })
    open(code, 100, 1)
    open('ETH-USDT', 300, 2)
    await passes(() => expect(perpetual.position.data).toHaveLength(2))
    exchange.market.setPrice('BTC', 90000)
    exchange.tick()
    const { crossProfit, positionMargin, free, holdings } = account()
    await passes(() => expect(perpetual.getCrossProfitLoss()).toBeCloseTo(crossProfit.toNumber(), 6))
    expect(perpetual.assets.position.cross.margin).toBeCloseTo(positionMargin.toNumber(), 6)
    await passes(() => expect(Number(deal().balance)).toBeCloseTo(free.toNumber(), 1))
    const [first, second] = perpetual.position.data
    // Cross positions share the account's margin, so both rows must show the same ratio.
    expect(first!.marginRatio).toBe(second!.marginRatio)
    perpetual.setConfigData({ code, editMode: POSITION, position: first })
    expect(deal().calcMargin).toBeCloseTo(holdings[0]!.margin.toNumber(), 6)
  })

  it('forgets the user at the end of the session', async () => {
    const { perpetual } = app
    // Ends the session without a logout call. The checks follow without waiting, because the
    // engine must forget the user as soon as the login flag changes.
    Store.setLogin(false)
    expect(perpetual.position.data).toEqual([])
    expect(perpetual.order.data).toEqual([])
    expect(perpetual.funds.accounts.USDT.accb).toBe(0)
    expect(deal()).toMatchObject({ assets: { accb: 0, availableBalance: 0 }, position: { positionId: '0' } })
  })
})
