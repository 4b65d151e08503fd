/*
 * Drives the perpetual order form by label and role against a simulated exchange, then compares
 * three places: the text in the fields, the product that getProduct() returns, and the tickets and
 * holdings in the account. A test usually runs open() or openLimit(), then type() and press(),
 * moves the price with tick(), and waits for answers before it looks at the account. One app
 * serves the whole run, so money, leverage and exchange prices carry over from test to test, and a
 * test that changes them mostly puts them back itself. Faults of the exchange (held, refused or
 * lost answers) are set before the press that sends the request, because they must be in place
 * when it arrives.
 */
import { beatsOnly } from '@exchange/Faults'
import { Refusal } from '@exchange/http'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { openProduct } from '@/market/list/openProduct'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes, soon } from '@/testing/soon'
import { Modal, Panel } from '../sheet/panels/Panel'
import { PerpetualPanel } from '../sheet/panels/PerpetualPanel'
import { SheetPerpetual } from '../sheet/stores/SheetPerpetual'
import { getPerp } from './getPerp'
import { getProduct } from './getProduct'
import { PerpetualTradeSheet } from './PerpetualTradeSheet'

const { CLOSE, NONE } = PERPETURL.EDIT_MODE_TYPES
const { SHORT } = PERPETURL.SIDE_TYPES
const orderPath = '/swap/future/order'
const [price, amount, takeProfit, stopLoss] = [
  'Price (USDT)',
  'Amount',
  'Take Profit Price (USDT)',
  'Stop Loss Price (USDT)',
]

/**
 * Assigned once in beforeAll and shared from then on. The helpers below are functions rather than
 * values, so they look up the account, the product and the fields at the moment of use, after a
 * change of contract or a new render.
 */
let app: OpenApp
const account = () => app.exchange.perpetual.account(app.user)
const deal = () => getProduct()!
const input = (name: string) => screen.getByLabelText(name)
/**
 * The take-profit and the stop-loss each have a field labelled PnL, so the search has to start
 * inside the stop-loss row. A search of the whole screen would find two and throw.
 */
const lossField = () => within(screen.getByTestId('slPrice')).getByLabelText('PnL')
const textOf = (name: string) => input(name).props.value
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })))
/**
 * Hands a last price straight to the product and leaves the price of the exchange as it is. A test
 * that needs both to move calls exchange.market.setPrice as well.
 */
const tick = (marketPrice: number) => act(() => deal().updateRealTimeMarketPrice({ marketPrice }))
const askFirst = (perpetualConfirmPlace: boolean) =>
  app.launcher.user.user!.changeSettings(() => ({ perpetualConfirmPlace }))

/**
 * Each text is the whole content of the field at that moment, not a key to append: type(price,
 * '3000', '29001') passes through 3000 on its way to 29001. The field is looked up again for each
 * event when a name is given. The blur matters, since grouping such as 29,000 appears only after
 * it.
 */
function type(field: string | ReturnType<typeof input>, ...texts: string[]) {
  const element = () => (typeof field === 'string' ? input(field) : field)
  fireEvent(element(), 'focus')
  for (const text of texts) fireEvent.changeText(element(), text)
  fireEvent(element(), 'blur')
}

/**
 * The panel gets its product, function, visibility and contract before the form is rendered, so
 * that the form starts on that contract. The price is ticked only once live prices and open
 * answers are in, which makes the last price of the exchange the one that the test starts from.
 */
async function open(code = 'BTC-USDT') {
  Panel.setProduct(Modal.TYPE_PERPETUAL)
  Panel.setFunction(Modal.FUNC_TRADE)
  Panel.setVisible(true)
  PerpetualPanel.setPanel(code)
  SheetPerpetual.setTradeTpslVisible(true)
  const page = renderScreen(<PerpetualTradeSheet />)
  await act(() => soon(() => getPerp().hasLivePrices))
  await answered()
  await tick(Number(app.exchange.perpetual.contract(code).last))
  // After the last test's order the buttons rest.
  await waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))
  return page
}

/**
 * The button is named after the kind in use, so pressing "Switch from Market" leads to a limit
 * order. The price goes in before the amount because it decides the maximum: a size of 999 is cut
 * to what the money pays for at that limit. An empty size leaves the amount empty.
 */
async function openLimit(limit: string, size: string) {
  const page = await open()
  await press('Switch from Market')
  type(price, limit)
  type(amount, size)
  return page
}

// BTC is put at 30,000 before the app starts, and the worked figures of the BTC tests count from
// there.
beforeAll(async () => {
  app = await openApp({ page: 'perpetualPage', prepare: ({ market }) => market.setPrice('BTC', 30_000) })
})
afterAll(() => {
  PerpetualPanel.unsetPanel()
  PerpetualPanel.unsetChart()
  return app.end()
})
// Clears what an earlier test may have left: tickets, holdings, the edit mode, the side and the
// confirm setting. Money, leverage and prices are not touched here, which is why tests that change
// them end with a line that undoes it.
beforeEach(async () => {
  Panel.setVisible(false)
  Object.assign(account(), { isAccepted: true, holdings: [], tickets: [] })
  getPerp().setConfigData({ editMode: NONE })
  PerpetualPanel.setDirect(true)
  await askFirst(false)
})

it('rests the margin type, which acts at once, when the sheet has moved it to where another switch was', async () => {
  await open()
  // A shield counts as covering while it has children. More than one may be on the screen, and one
  // that covers is enough.
  const isCovered = () =>
    screen.UNSAFE_getAllByType(DoubleTapShield).some(({ children }) => children.length > 0)
  const grow = (height: number) =>
    fireEvent(screen.getByTestId('trade-sheet'), 'layout', { nativeEvent: { layout: { height } } })
  grow(520)
  // The first layout may itself start a rest, so the test waits until that is over. Otherwise the
  // cover seen after the step from 520 to 543 could be the old one. The repeated 520 shows that a
  // layout without a change of height covers nothing.
  await waitFor(() => expect(isCovered()).toBe(false), { timeout: 3000 })
  grow(520)
  expect(isCovered()).toBe(false)
  grow(543)
  expect(isCovered()).toBe(true)
})

describe('a new limit price', () => {
  // The texts between are prices that nobody means, such as 3 on the way to 31000. If the amount
  // were fitted to one of them, it would not come back to 1 at the final price. The total is a
  // string with four decimals, here the price times 1.
  it.each([
    ['Buy', ['3000', '29001'], '29001.0000'],
    ['Buy', ['', '2', '29000'], '29000.0000'],
    ['Sell', ['3', '31', '3100', '31000'], '31000.0000'],
  ])('leaves the amount of a %s alone while it is typed as %j', async (side, texts, total) => {
    PerpetualPanel.setDirect(side === 'Buy')
    await openLimit('30000', '1')
    type(price, ...texts)
    expect([deal().amount, deal().input.total]).toEqual([1, total])
  })

  it('lowers an amount that it makes too large', async () => {
    // The same money pays for more coins at 20000 than at 30000, so the amount that 999 was cut to
    // at the first limit lies above the maximum at the second.
    await openLimit('20000', '999')
    const before = deal().amount
    type(price, '30000')
    expect(deal().amount).toBe(deal().rangeAmount.max)
    expect(deal().amount).toBeLessThan(before)
  })

  it('starts at the last price, whose maximum alone counts for the amount', async () => {
    // The limit of 31000 is left behind on purpose. Going back to a limit order starts at
    // 30,000.0, and if the old 31000 counted even for a moment, its smaller maximum would cut the
    // amount that was filled up at the market.
    await openLimit('31000', '')
    await press('Switch from Limit')
    type(amount, '999')
    const before = deal().amount
    await press('Switch from Market')
    expect([textOf(price), deal().amount]).toEqual(['30,000.0', before])
  })

  it('brings its total also when it comes from the order book', async () => {
    await openLimit('29000', '0.1')
    // Sets the price on the product without passing through the field, as a tap in the order book
    // does. The total has to follow by this path too: 28,000 × 0.1 = 2800.
    act(() => deal().setLimitPrice(28_000))
    expect([textOf(price), deal().total]).toEqual(['28,000.0', 2800])
  })
})

it.each([
  ['Limit', 'Amount', '0.1', 0.1],
  ['Market', 'Total', '3000', 0.1],
])('keeps what is typed into a %s order before the first price comes', async (kind, field, text, bought) => {
  await open()
  // open() has already brought a price, and a tick of zero takes it away again. There is then no
  // maximum to measure the amount by, and no rate to turn a total into coins. Once 30,000 arrives,
  // the total of 3000 becomes 0.1.
  await tick(0)
  if (kind === 'Limit') {
    await press('Switch from Market')
    type(price, '29000')
  } else await press('Switch from BTC')
  type(field, text)
  expect(textOf(field)).toBe(kind === 'Limit' ? '0.1' : '3,000')
  await tick(30_000)
  expect(deal().amount).toBe(bought)
  if (kind === 'Limit') expect(textOf(price)).toBe('29,000')
})

it('keeps the amount when the last price comes before the mark price, after a while in another app', async () => {
  const { exchange } = app
  const mark = () => exchange.perpetual.contract('BTC-USDT').mark
  await open()
  type(amount, '3')
  act(() => Store.setAppState('background'))
  exchange.market.setPrice('BTC', 30_900)
  // The hold has to stand before the app becomes active, since coming back is what makes it ask
  // again. The last price of 30,900 then meets a mark price from before the pause, and a maximum
  // worked out from that pair must not cut the 3.
  const held = exchange.faults.hold('commonInfo')
  act(() => Store.setAppState('active'))
  await tick(30_900)
  held.release()
  await act(answered)
  expect([deal().flagPriceNum, deal().amount]).toEqual([Number(mark()), 3])
  // Later tests count from 30,000, so the exchange goes back there, and the test waits until the
  // mark price has followed.
  exchange.market.setPrice('BTC', 30_000)
  exchange.tick()
  await passes(() => expect(deal().flagPriceNum).toBe(Number(mark())))
})

it('sends a limit order as it was typed, also when less can be paid for after a while in another app', async () => {
  const page = await openLimit('29000', '3')
  act(() => Store.setAppState('background'))
  app.launcher.close()
  const money = account().free
  app.user.perpetual.add('USDT', money.times(-0.5))
  act(() => {
    app.launcher.reStart()
    Store.setAppState('active')
  })
  // Half of the money is gone, so the maximum is now below the 3 that was typed. The next lines
  // wait for the limits as well, because the amount could still be cut when they come in.
  await passes(() => expect(deal().rangeAmount.max).toBeLessThan(3))
  await act(() => soon(() => getPerp().hasLimits(deal())))
  expect([textOf(amount), deal().amount]).toEqual(['3', 3])
  // The money returns before the press, so that the exchange can accept the order. The notional of
  // 87000 is 3 × 29,000, which proves that the typed size was sent and not a smaller one.
  app.user.perpetual.add('USDT', money.times(0.5))
  await press('Buy')
  await passes(() => expect(account().tickets[0]?.notional.toFixed()).toBe('87000'))
  await passes(() => expect(page.toasts()).toContain('Order submitted successfully'))
})

it('keeps the amount of an order at the market when a lower leverage is refused', async () => {
  await open()
  const typed = String(deal().rangeAmount.max)
  type(amount, typed)
  await press('Leverage 20')
  fireEvent.changeText(within(screen.getByTestId('edit-sheet')).getByLabelText('Leverage'), '10')
  // The refusal is thrown inside the exchange for one call, and its answer is held back. That
  // leaves a stretch in which the form already shows 10 although the account still has 20.
  jest.spyOn(app.exchange.perpetual, 'setLeverage').mockImplementationOnce(() => {
    throw new Refusal('Open position', 100012)
  })
  const refusal = app.exchange.faults.hold('leverage/update')
  await press('Confirm')
  expect(deal().leverage).toBe(10)
  refusal.release()
  // A new price makes the form work out its maximum again just as the refusal comes in. At a
  // leverage of 10 the money pays for about half of what was typed, so an amount cut for that
  // moment must come back in full with the 20.
  await tick(29_999)
  await act(answered)
  expect([deal().leverage, textOf(amount), deal().amount]).toEqual([20, typed, Number(typed)])
})

it('keeps a limit order for which less can be paid by now when its confirm page is closed', async () => {
  await askFirst(true)
  await openLimit('30000', '999')
  const before = deal().amount
  await press('Buy')
  // A tenth of the free money goes while the confirm page is open, which puts the maximum below
  // the amount that was filled up before. Closing the page must bring back the typed figure, in
  // the field and in the product alike.
  const spent = account().free.times(0.1)
  app.user.perpetual.add('USDT', spent.negated())
  await act(() => getPerp().updateAssets())
  expect(deal().rangeAmount.max).toBeLessThan(before)
  await press('Close')
  expect([Number(textOf(amount)), deal().amount]).toEqual([before, before])
  app.user.perpetual.add('USDT', spent)
})

it('follows the market with all but the field that has the focus', async () => {
  await open()
  await press('Switch from BTC')
  fireEvent(input('Total'), 'focus')
  fireEvent.changeText(input('Total'), '3000.')
  fireEvent.changeText(input(stopLoss), '20000')
  // The total is what was typed, so the amount follows the price: 3000 / 25,000 = 0.12, and 3000 /
  // 24,000 = 0.125 at the next tick. The text "3000." keeps its point because formatting a field
  // in focus would disturb the typing. After the blur it is the loss in focus that keeps its "-5".
  await tick(25_000)
  expect([textOf('Total'), deal().amount]).toEqual(['3000.', 0.12])

  fireEvent(input('Total'), 'blur')
  fireEvent(lossField(), 'focus')
  fireEvent.changeText(lossField(), '-5')
  await tick(24_000)
  expect([lossField().props.value, deal().amount]).toEqual(['-5', 0.125])
})

it.each([
  ['', '1', 'Please key in price'],
  ['29000', '', 'Please key in amount'],
])('sends nothing for the price %j and the amount %j', async (limit, size, message) => {
  // The form is filled with a valid price first, and the next line replaces it. An empty limit
  // thus stands for a price that was wiped out, not for one that was never there.
  const page = await openLimit('29000', size)
  type(price, limit)
  await press('Buy')
  expect([page.toasts().at(-1), account().tickets]).toEqual([message, []])
})

it.each([
  ['Buy', false],
  ['Confirm', true],
])('tells no success of the order or setting before after a refusal of %s', async (button, isAsked) => {
  await askFirst(isAsked)
  const page = await openLimit('29000', '0.1')
  if (isAsked) await press('Buy')
  const refusal = { text: '{"code":100012,"message":"Insufficient margin"}' }
  // The last argument limits the refusal to one request, so the second press further down goes
  // through.
  app.exchange.faults.refuse(orderPath, refusal, 1)
  getPerp().tell({ key: 'common.1', hasIcon: false }, 500)
  await press(button)
  await act(answered)
  // The notice above was told with a delay of 500 ms, and waiting 600 ms outlasts it. If it is
  // still absent then, the refusal has dropped it and it is not merely late. The success told
  // right afterwards must stay unseen too, as it would contradict the refusal.
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)))
  getPerp().tell({ key: 'tradeSheet.perpetual.tips.submitSuccessfully', hasIcon: false }, 0)
  await act(answered)
  expect(page.toasts()).toEqual(['Insufficient margin'])
  // After a refusal the buttons rest for a moment.
  await waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))
  await press(button)
  await passes(() => expect(page.toasts()).toContain('Order submitted successfully'))
})

it('takes one press until the answer is in, and reloads when none comes', async () => {
  await openLimit('29000', '0.1')
  // The second press has to fall between the arrival of the first request and its answer, hence
  // the wait for held.arrived. Without it, the test could press before anything was sent.
  const held = app.exchange.faults.hold(orderPath)
  await press('Buy')
  await held.arrived
  await press('Buy')
  held.release()
  await answered()
  expect(account().tickets).toHaveLength(1)

  type(price, '28000')
  type(amount, '0.1')
  // The frames of the live connection are filtered and the answer is lost, so the form gets no
  // word of the second order from either. It has to load the list of orders to reach two entries.
  app.exchange.faults.frames = beatsOnly
  app.exchange.faults.loseAnswer(orderPath)
  await press('Buy')
  await passes(() => expect(getPerp().order.rawData).toHaveLength(2))
  // Passes each frame on as it is, so that later tests receive live news again.
  app.exchange.faults.frames = (text) => [text]
})

describe('an attached stop-loss', () => {
  // An order of before may be announced as well, at any moment.
  const missingPrice = expect.stringContaining('Please key in price')

  it('holds the order back while the price has passed it', async () => {
    await openLimit('29900', '0.1')
    type(stopLoss, '29500')
    type(price, '29000')
    // The limit fell from 29900 to 29000, below the stop at 29500. For a buy the stop may reach at
    // most one price step under the limit: 29,000 − 0.1 = 28,999.9. getByText throws when it finds
    // nothing, so this line is a check in itself.
    screen.getByText('SL must be within the range of 0.0 ~ 28,999.9.')
    await press('Buy')
    await answered()
    expect(account().tickets).toEqual([])
    type(price, '29600')
    await press('Buy')
    await passes(() => expect(account().tickets[0]?.attached[0]?.triggerPrice).toBe('29500'))
  })

  // The stop at 29500 is valid when Buy is pressed at 30,000, and passed by the time of Confirm at
  // 29,000. The limit of 30000 would then fill at the market too, so looking at the limit alone
  // would let a stop through that lies above the fill.
  it.each(['Market', 'Limit'])(
    'is checked again at Confirm, at the price at which a %s order would fill',
    async (kind) => {
      await askFirst(true)
      if (kind === 'Market') await open()
      else await openLimit('30000', '')
      type(amount, '0.1')
      type(stopLoss, '29500')
      await press('Buy')
      await tick(29_000)
      await press('Confirm')
      await answered()
      screen.getByText(/^SL must be/)
      expect(account().holdings).toEqual([])
    },
  )

  // Such a text has no usable price, yet the field is not empty. Treating it as no stop would send
  // the order without the protection that the user was typing.
  it.each(['0', '.'])('is refused at %j', async (text) => {
    await openLimit('29000', '0.1')
    type(stopLoss, text)
    await press('Buy')
    screen.getByText(/^SL must be/)
    expect(SheetPerpetual.isTradeTpslExceeded).toBe(true)
  })

  it('gets its price from a loss that was typed before the amount', async () => {
    await openLimit('29000', '')
    await act(async () =>
      fireEvent.press(within(screen.getByTestId('slPrice')).getByLabelText('Switch from %')),
    )
    type(lossField(), '-', '-60')
    // A loss in USDT needs an amount to become a price, so the field stays empty until there is
    // one. From then on the typed loss leads: 60 / 0.1 = 600 below 29,000 gives 28,400, and 60 /
    // 0.12 = 500 gives 28,500.
    expect(textOf(stopLoss)).toBe('')
    type(amount, '0.1')
    expect(textOf(stopLoss)).toBe('28,400.0')
    type(amount, '0.12')
    expect([textOf(stopLoss), lossField().props.value]).toEqual(['28,500.0', '-60'])
    // At 290 a distance of 500 would put the stop below zero, so none is shown, but the loss
    // stays. That is what lets 29100 bring back a stop, at 29,100 − 500 = 28,600.
    type(price, '290')
    expect([textOf(stopLoss), lossField().props.value]).toEqual(['', '-60'])
    type(price, '', '29100')
    expect(textOf(stopLoss)).toBe('28,600.0')
    // This limit is beyond the market, where the order would fill at 30,000.
    type(price, '31000')
    expect(textOf(stopLoss)).toBe('29,500.0')
    type(price, '29100')
    fireEvent(input(stopLoss), 'focus')
    // The stop has the focus when the limit moves, so it does not follow to 28,700. It also reads
    // 28600.0 without a comma, as a field in focus is not grouped.
    act(() => deal().setLimitPrice(29_200))
    expect(textOf(stopLoss)).toBe('28600.0')
    fireEvent(input(stopLoss), 'blur')
  })

  it('counts from the market when the limit lies beyond it', async () => {
    await openLimit('31000', '0.1')
    type(lossField(), '-12.5')
    // A share of the margin is divided by the leverage to become a share of the price. At 20, a
    // loss of 12.5 % is 0.625 % of 30,000, which puts the stop at 29,812.5. Counted from the limit
    // of 31000 it would lie near 30,806, above the market. The tick to 20 below the stop then
    // makes the order invalid.
    const stop = 30_000 * (1 - 0.125 / Number(deal().leverage))
    expect(Number(textOf(stopLoss).replace(',', ''))).toBeCloseTo(stop, 0)
    await tick(stop - 20)
    await press('Buy')
    await answered()
    screen.getByText(/^SL must be/)
    expect([account().tickets, account().holdings]).toEqual([[], []])
  })

  it('leaves the figure in focus alone while the market moves, also in another unit than it was typed in', async () => {
    await open()
    type(lossField(), '-12.5')
    type(amount, '0.037')
    await act(async () =>
      fireEvent.press(within(screen.getByTestId('slPrice')).getByLabelText('Switch from %')),
    )
    fireEvent(lossField(), 'focus')
    const before = lossField().props.value
    // The loss was typed in percent and is now shown in USDT, so a new price would change the
    // figure if the field did not have the focus.
    await tick(29_000)
    expect(lossField().props.value).toBe(before)

    // Whoever only looks at it leaves it as it was typed.
    fireEvent(lossField(), 'blur')
    // Ten times the amount would change the share if the USDT figure had become the typed one. The
    // stop still lies 12.5 % of the margin below 29,000, at 28,818.75 for a leverage of 20, so the
    // percentage was kept. The −370 typed next does count in USDT: 370 / 0.37 = 1000.
    type(amount, '0.37')
    const stop = 29_000 * (1 - 0.125 / Number(deal().leverage))
    expect(Number(textOf(stopLoss).replace(',', ''))).toBeCloseTo(stop, 0)
    type(lossField(), '-370')
    expect(textOf(stopLoss)).toBe('28,000.0')

    fireEvent(lossField(), 'focus')
    // A stop for a buy lies on the wrong side for a sell, so both figures go, even from the field
    // in focus.
    await press('Sell')
    expect([textOf(stopLoss), lossField().props.value]).toEqual(['', ''])

    // On a phone the field keeps the focus when the box is unticked.
    fireEvent.changeText(lossField(), '-30')
    for (const _ of ['off', 'on']) await act(async () => fireEvent.press(screen.getByRole('checkbox')))
    type(stopLoss, '30000')
    // The −30 was given up with the box and must not return. For a sell at 29,000 a stop at 30,000
    // loses 370 USDT, or about 69 % of the margin at a leverage of 20, so either unit gives a
    // figure below −60.
    expect(Number(lossField().props.value)).toBeLessThan(-60)
  })

  it('is refused at the price at which the order fills', async () => {
    await open()
    type(amount, '0.1')
    type(stopLoss, '29500')
    // The price lands exactly on the stop. Equal already counts as passed, since the range ends
    // one step lower.
    await tick(29_500)
    await press('Buy')
    await answered()
    screen.getByText('SL must be within the range of 0.0 ~ 29,499.9.')
    expect(account().holdings).toEqual([])
    // One step of the price is less than 0.01 % of the margin, which is the least that can be typed.
    fireEvent(lossField(), 'focus')
    screen.getByText(/ ~ -0\.01\.$/)
  })

  it('leaves a loss as it is typed, through a zero', async () => {
    await openLimit('29000', '0.1')
    fireEvent(lossField(), 'focus')
    // Texts such as "-0" and "-0." are worth zero, and a field that wrote the number back would
    // swallow the sign or the point. The final −0.25 % is 0.0125 % of the price at a leverage of
    // 20, so the stop comes to about 28,996.4.
    for (const text of ['-', '-0', '-0.', '-0.2', '-0.25']) {
      fireEvent.changeText(lossField(), text)
      expect(lossField().props.value).toBe(text)
    }
    const stop = 29_000 * (1 - 0.0025 / Number(deal().leverage))
    expect(Number(textOf(stopLoss).replace(',', ''))).toBeCloseTo(stop, 0)
    fireEvent(lossField(), 'blur')

    // A third decimal is dropped, and moves no stop.
    type(stopLoss, '28900.7')
    type(lossField(), `${lossField().props.value}9`)
    expect(textOf(stopLoss)).toBe('28,900.7')
  })

  it.each(['-', '-0'])(
    'holds the order back while its loss is "%s", which goes with the unit',
    async (half) => {
      const page = await openLimit('29000', '0.1')
      // The full −30 comes first, so a stop already exists when the text shrinks to the half. The
      // order must not go out with that earlier stop, nor without one.
      type(lossField(), '-30', half)
      await press('Buy')
      await answered()
      expect([page.toasts().join(), account().tickets]).toEqual([missingPrice, []])
      const leg = within(screen.getByTestId('slPrice'))
      await act(async () => fireEvent.press(leg.getByLabelText('Switch from %')))
      // A bare sign has no value to convert, so the change of unit empties the field. Nothing is
      // then half typed, and the order goes out.
      expect(lossField().props.value).toBe('')
      await press('Buy')
      await passes(() => expect(account().tickets).toHaveLength(1))
    },
  )

  it('waits for the whole limit, and the order for it', async () => {
    // 2900 stands for 29000 with a digit to come. The share alone would give a stop at 2856.5, yet
    // none is shown and the order is held. With the whole limit, 30 % of the margin at a leverage
    // of 20 is 1.5 % of the price, and the stop is 28,565.
    const page = await openLimit('2900', '0.1')
    type(lossField(), '-30')
    type(amount, '0.1', '0.', '0.2')
    await press('Buy')
    expect([page.toasts().join(), textOf(stopLoss)]).toEqual([missingPrice, ''])
    type(price, '29000')
    await press('Buy')
    const stop = 29_000 * (1 - 0.3 / Number(deal().leverage))
    await passes(() => expect(Number(account().tickets[0]?.attached[0]?.triggerPrice)).toBeCloseTo(stop, 0))
  })

  it('goes with a tap on its box', async () => {
    await openLimit('29000', '0.1')
    type(stopLoss, '28000')
    await act(async () => fireEvent.press(screen.getByRole('checkbox')))
    expect(SheetPerpetual.tradeTpslData.sl.price).toBe('')
  })

  it('goes with the order, also when that is accepted after the form has gone', async () => {
    await openLimit('29000', '0.1')
    type(stopLoss, '28000')
    const held = app.exchange.faults.hold(orderPath)
    await press('Buy')
    await held.arrived
    // The form is gone before the answer comes, so emptying the attached prices cannot depend on a
    // mounted component. Left in the store, the stop would turn up in the next order.
    screen.unmount()
    held.release()
    await act(answered)
    expect(SheetPerpetual.tradeTpslData.sl.price).toBe('')
  })

  it('outlives a corrected amount, and a way to the transfer page and back', async () => {
    await openLimit('29000', '')
    await act(async () =>
      fireEvent.press(within(screen.getByTestId('slPrice')).getByLabelText('Switch from %')),
    )
    type(lossField(), '-60')
    type(takeProfit, '31000')
    // Correcting the amount passes through zero, where the loss has no price. The stop goes blank
    // while the loss and the take-profit stay, so 0.2 can later give 60 / 0.2 = 300, a stop at
    // 28,700.
    type(amount, '0.1', '0.', '0')
    expect([textOf(takeProfit), textOf(stopLoss), lossField().props.value]).toEqual(['31,000', '', '-60'])

    const [visible, hidden] = [true, false].map((isShown) => () => act(() => Panel.setVisible(isShown)))
    // This mark has to be set before the sheet is hidden. A hide without it empties the attached
    // prices, as the "sheet" case of the last table in this group shows.
    Panel.setPrevVisible(true)
    hidden!()
    screen.unmount()
    visible!()
    Panel.setPrevVisible(false)
    renderScreen(<PerpetualTradeSheet />)
    expect(textOf(takeProfit)).toBe('31,000')
    // With decimals of its own, it would take no further digits.
    fireEvent(input(price), 'focus')
    expect(textOf(price)).toBe('29000')
    type(amount, '0.2')
    expect([textOf(stopLoss), lossField().props.value]).toEqual(['28,700.0', '-60'])
    await press('Buy')
    await passes(() => expect(account().tickets[0]?.attached.map((leg) => leg.triggerPrice)).toHaveLength(2))
  })

  it('keeps its price at another leverage, and says what share of the margin that is', async () => {
    await open()
    const before = Number(deal().leverage)
    type(amount, '0.1')
    type(lossField(), '-30')
    const trigger = textOf(stopLoss)
    // The price is kept and the share is worked out anew: twice the leverage means half the
    // margin, so −30 % becomes −60 %. The last line puts the leverage back for the tests that
    // follow.
    await act(() => getPerp().setLeverage(2 * before))
    await passes(() => expect(Math.round(Number(lossField().props.value))).toBe(-60))
    expect(textOf(stopLoss)).toBe(trigger)
    await act(() => getPerp().setLeverage(before))
  })

  it('tells the loss at the price of the order, but changes no figure that is being typed', async () => {
    await openLimit('29000', '0.1')
    type(lossField(), '-30')
    const trigger = textOf(stopLoss)
    type(price, '29500')
    const loss = () => Number(lossField().props.value)
    // With a leverage of 20, −30 % at 29,000 set the stop to 28,565. Seen from 29,500 that is 935
    // lower, or about −63.4 % of the margin, and the figure has to follow because the order now
    // starts from there.
    const share = ((Number(trigger.replace(',', '')) - 29_500) / 29_500) * Number(deal().leverage) * 100
    expect([textOf(stopLoss), loss()]).toEqual([trigger, expect.closeTo(share, 1)])
    fireEvent(lossField(), 'focus')
    fireEvent.changeText(lossField(), '-40')
    act(() => deal().setLimitPrice(29_000))
    expect(loss()).toBe(-40)
    fireEvent(lossField(), 'blur')
    // The −40 was typed at a limit of 29,500 and put the stop at 28,910. From the new limit of
    // 29,000 that is 90 away, about −6.2 %, and the field may say so once it has lost the focus.
    expect(loss()).toBeGreaterThan(-10)
  })

  it.each([
    ['Buy', 'before', '2'],
    ['Buy', 'after', '2'],
    ['Sell', 'after', '99'],
  ])(
    'goes out with a %s as it is shown, also when its profit was typed %s the total',
    async (side, moment, profit) => {
      PerpetualPanel.setDirect(side === 'Buy')
      await open('XRP-USDT')
      await press('Switch from Market')
      await press('Switch from XRP')
      const leg = within(screen.getByTestId('tpPrice'))
      await act(async () => fireEvent.press(leg.getByLabelText('Switch from %')))
      const typeProfit = () => type(leg.getByLabelText('PnL'), profit)
      if (moment === 'before') typeProfit()
      type('Total', '35')
      if (moment === 'after') typeProfit()
      const shown = textOf(takeProfit)
      await press(side)
      // A sell for a total of 35 cannot earn 99, as the price would have to fall below zero. The
      // form shows that negative price and holds the order back, leaving the fields as they are.
      // In the other case the exchange must get exactly the price that was on the screen.
      if (shown.startsWith('-')) {
        await answered()
        expect([textOf('Total'), textOf(takeProfit), account().tickets]).toEqual(['35', shown, []])
      } else await passes(() => expect(account().tickets[0]?.attached[0]?.triggerPrice).toBe(shown))
    },
  )

  it.each<[string, () => unknown]>([
    ['side', () => press('Sell')],
    ['contract', () => act(() => PerpetualPanel.setPanel('ETH-USDT'))],
    ['sheet', () => act(() => Panel.setVisible(false))],
    ['order', () => press('Buy')],
  ])('does not outlive its %s', async (what, change) => {
    await openLimit('29000', '0.1')
    type(takeProfit, '31000')
    type(stopLoss, '28000')
    // Moves the stop to the mark price, so that a return to the default can be seen. Only a change
    // of side keeps this choice; the other three cases bring back the last price.
    const byMark = within(screen.getByTestId('slPrice')).getByLabelText('Switch from Last price')
    await act(async () => fireEvent.press(byMark))
    await change()
    await passes(() => {
      const { tp, sl } = SheetPerpetual.tradeTpslData
      // The profit and loss are checked along with the prices, because a loss that stayed behind
      // could produce a new stop for the next amount.
      expect([tp.price, tp.pnl, sl.price, sl.pnl]).toEqual(['', undefined, '', undefined])
      expect(sl.priceType).toBe(what === 'side' ? 'MARK' : 'LAST')
    })
  })
})

it("trades the panel's contract at the account's leverage, whatever the engine was left with", async () => {
  // Leaves the engine as if a position were being closed on another leverage. Opening the sheet
  // must replace the mode, the side and the 3; otherwise an order would be sent on terms that the
  // account does not have.
  getPerp().setConfigData({ code: 'ETH-USDT', editMode: CLOSE, position: { side: '2' } })
  getProduct()?.setLeverage(3)
  await open('ETH-USDT')
  screen.getByLabelText('Leverage 20')
  await act(async () => PerpetualPanel.setPanel('SOL-USDT'))
  screen.getByText('SOL/USDT')
  screen.getByLabelText('Leverage 20')
})

it('goes over to a contract that is opened from a list, on the same side, also with the link off', async () => {
  Panel.unlock()
  await open()
  await press('Sell')
  await act(async () => openProduct('perpetual', 'ETH-USDT', { navigate: () => {} }))
  screen.getByText('ETH/USDT')
  // The panel and the engine each keep a code. If they parted, the form would show one contract
  // and trade another.
  expect([PerpetualPanel.panel, getPerp().code]).toEqual(['ETH-USDT', 'ETH-USDT'])
  expect(deal().side).toBe(SHORT)
})

it('lowers an amount that a lower leverage no longer pays for', async () => {
  await openLimit('29000', '999')
  const before = deal().amount
  act(() => deal().updateRiskLeverage(1))
  expect(deal().amount).toBeLessThan(before)
  // Going from 20 down to 1 leaves about a twentieth of the maximum. The text is compared as well,
  // since a cut in the product alone would send something other than what is shown.
  expect([Number(textOf(amount)), deal().amount]).toEqual([deal().rangeAmount.max, deal().rangeAmount.max])
})

it('leaves half an amount of a limit order alone when the leverage changes', async () => {
  await openLimit('29000', '')
  fireEvent(input(amount), 'focus')
  // Half a number in the field is worth zero. Writing the fitted amount back would wipe out the
  // point and the digits still to come.
  fireEvent.changeText(input(amount), '0.')
  act(() => deal().updateRiskLeverage(10))
  expect(textOf(amount)).toBe('0.')
})

// Whole contracts are rounded down: 0.7 / 0.25 = 2.8 gives 2 contracts, or 0.50, and 0.3 gives
// 0.25. The confirm setting is off here, so the page appears only because a typed amount would be
// changed. A total does not name an amount, so it goes out without asking.
it.each([
  [amount, '0.75', '0.75', false],
  [amount, '0.7', '0.50', true],
  [amount, '0.3', '0.25', true],
  ['Total', '0.7', '0.50', false],
])(
  'typed as %s, sends of %s LINK, at 0.25 a contract, %s, and shows it first if an amount differs: %s',
  async (field, size, sent, isAsked) => {
    const page = await open('LINK-USDT')
    if (field === 'Total') await press('Switch from LINK')
    type(field, field === 'Total' ? String(Number(size) * deal().marketPriceNum) : size)
    await press('Buy')
    if (isAsked) {
      within(screen.getByLabelText('Amount(LINK)')).getByText(sent)
      expect(account().holdings).toEqual([])
      await press('Confirm')
    }
    await passes(() => expect(account().holdings[0]?.amount.toFixed(2)).toBe(sent))
    // The notice of the order before may still come.
    expect(page.toasts()).not.toContainEqual(expect.stringMatching(/minimum/))
  },
)

it.each([
  [0.995, false],
  [0.95, true],
])(
  'when %d of the money for a total in focus is left, Buy shows the order first: %s',
  async (left, isAsked) => {
    await open()
    await press('Switch from BTC')
    fireEvent(input('Total'), 'focus')
    fireEvent.changeText(input('Total'), String(deal().rangeTotal.max))
    const money = account().free
    // The factor is negative: 0.95 − 1 takes 5 % of the money, and 0.995 − 1 takes 0.5 %. The
    // total has the focus and stays at its old maximum, so the order that can be paid for is
    // smaller than the one on the screen. The small gap passes without a question, the large one
    // does not.
    app.user.perpetual.add('USDT', money.times(left - 1))
    await act(() => getPerp().updateAssets())
    await tick(30_001)
    await press('Buy')
    await act(answered)
    expect(!!screen.queryByText('Confirm')).toBe(isAsked)
    app.user.perpetual.add('USDT', money.times(1 - left))
  },
)

it('confirms the amount that whole contracts make', async () => {
  await askFirst(true)
  const page = await open('XRP-USDT')
  // One contract is 10 XRP, so 5 makes none and brings the notice, while 15 makes one. The confirm
  // page has to show 10, the size that will be bought, and not the 15 that was typed.
  type(amount, '5')
  await press('Buy')
  // An order of before may still be announced.
  expect(page.toasts().join()).toMatch(/The minimum order amount is 10 XRP/)
  type(amount, '15')
  await press('Buy')
  within(screen.getByLabelText('Amount(XRP)')).getByText('10')
  await press('Confirm')
  await passes(() => expect(account().holdings[0]?.amount.toFixed()).toBe('10'))
})

it('says when the risk notice cannot be accepted, and lets the user go back', async () => {
  account().isAccepted = false
  const page = await open()
  app.exchange.faults.refuse('/swap/agreement/agreement', { status: 500 }, 1)
  await press('Accept and proceed')
  await passes(() => expect(page.toasts()).not.toEqual([]))
  // Plays the back button of the device. The notice stands in front of the form, so after a failed
  // acceptance this has to remain a way out.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  await passes(() => expect(Panel.visible).toBe(false))
})

it('sends no order while the leverage is changing, which the form shows already', async () => {
  await open()
  type(amount, '0.1')
  await press('Leverage 20')
  fireEvent.changeText(within(screen.getByTestId('edit-sheet')).getByLabelText('Leverage'), '50')
  const held = app.exchange.faults.hold('leverage/update')
  await press('Confirm')
  await held.arrived
  // The edit sheet covers the form while the change is under way, so the button is found only with
  // hidden elements included. It is pressed twice: the first press changes the side, and the
  // second would send the order.
  const [sell] = screen.getAllByRole('button', { name: 'Sell', includeHiddenElements: true })
  screen.getByLabelText('Leverage 50')
  for (const _ of ['the side', 'the order']) await act(async () => void fireEvent.press(sell!))
  held.release()
  await act(answered)
  expect(account().holdings).toEqual([])
})

describe('after lost answers', () => {
  const [money, settings] = ['account/sumFound', 'leverage/find/all']
  const figureOf = (label: string) => within(screen.getByLabelText(label)).getByText(/\d|--/).props.children
  // Signing out drops what is known of the account, and the settings change meanwhile, so nothing
  // remembered can pass for the truth. The refusal has no count and lasts until allow() is called.
  // The path 'none' is for tests that need the new sign-in but no failed request.
  const openAnew = async (lost: string) => {
    app.session.logout()
    account().set(app.exchange.perpetual.contract('BTC-USDT'), { leverage: 50, marginType: 1 })
    app.exchange.faults.refuse(lost)
    await app.signIn()
    await new Promise((resolve) => setTimeout(resolve, 600))
    return open()
  }
  afterEach(() => {
    for (const path of [money, settings]) app.exchange.faults.allow(path)
    account().set(app.exchange.perpetual.contract('BTC-USDT'), { leverage: 20, marginType: 2 })
  })

  it('sends no order before its leverage and margin type were on the screen', async () => {
    const page = await openAnew(settings)
    screen.getByLabelText('Leverage --')
    type(amount, '0.1')
    await press('Buy')
    await passes(() => expect(page.toasts()).not.toEqual([]))

    app.exchange.faults.allow(settings)
    // The first press could not go on without the settings. This one loads them, but the user had
    // only seen "--", so the confirm page comes up with Cross 50X although the setting is off.
    await press('Buy')
    await screen.findByText('Cross 50X')
    expect(account().holdings).toEqual([])
    await press('Confirm')
    await passes(() => expect(account().holdings[0]).toMatchObject({ leverage: 50, marginType: 1 }))
  })

  it('switches no margin type that was not shown', async () => {
    await openAnew(settings)
    app.exchange.faults.allow(settings)
    // The press names no margin type to switch from, so it may only load and show the one in
    // force. The account still has type 1 at the end.
    await press('Switch from --')
    await screen.findByLabelText('Switch from Cross')
    screen.getByLabelText('Leverage 50')
    expect(account().setting(app.exchange.perpetual.contract('BTC-USDT')).marginType).toBe(1)
  })

  it('takes an amount while the balance is unknown, and lowers it afterwards', async () => {
    await openAnew(money)
    type(amount, '8')
    // Without a balance there is no maximum, and an unknown one must not count as zero, which
    // would cut the 8 to nothing. The figures show "--" instead, and the cut follows once the
    // money is known.
    expect([deal().amount, figureOf('Available (USDT) '), figureOf('Max (BTC) ')]).toEqual([8, '--', '--'])
    app.exchange.faults.allow(money)
    await act(() => getPerp().updateAssets())
    expect(deal().amount).toBe(deal().rangeAmount.max)
    expect(figureOf('Max (BTC) ')).not.toBe('--')
  })

  it('takes an amount and a loss while the leverage is unknown, and keeps them', async () => {
    app.user.perpetual.add('USDT', 5000)
    await openAnew(settings)
    type(amount, '1')
    type(lossField(), '-30')
    app.exchange.faults.allow(settings)
    await act(() => getPerp().needSettings())
    expect([deal().leverage, deal().amount, lossField().props.value]).toEqual([50, 1, '-30'])
    // The −30 % has to be worked out with the real leverage of 50, which makes it 0.6 % of the
    // price: about 29,820 at 30,000. With a leverage of 20 it would have been 29,550.
    const stop = deal().marketPriceNum * (1 - 0.3 / 50)
    expect(Number(textOf(stopLoss).replace(',', ''))).toBeCloseTo(stop, 0)
  })

  it('takes an order at once after a change without an answer, at what the exchange tells', async () => {
    await openAnew('none')
    await askFirst(false)
    type(amount, '0.1')
    // The change takes effect in the account, and just its answer goes missing. The order that
    // follows has to use the type that the exchange reports, here 2, and not fall back to 1.
    app.exchange.faults.loseAnswer('updateMarginType')
    await press('Switch from Cross')
    await screen.findByLabelText('Switch from Isolated')
    await press('Buy')
    await passes(() => expect(account().holdings[0]).toMatchObject({ leverage: 50, marginType: 2 }))
  })

  it('shows the new leverage if its news came before the answer was lost', async () => {
    await openAnew('none')
    await press('Leverage 50')
    fireEvent.changeText(within(screen.getByTestId('edit-sheet')).getByLabelText('Leverage'), '10')
    const held = app.exchange.faults.hold('leverage/update')
    app.exchange.faults.loseAnswer('leverage/update')
    await press('Confirm')
    // Waits until the new leverage has come by the live connection while the answer is still held.
    // When that answer is then lost, the form must not go back to 50 as it would after a refusal.
    await passes(() => expect(deal().riskLeverageNum).toBe(10))
    held.release()
    await act(answered)
    await passes(() => expect(getPerp().hasSettings).toBe(true))
    expect(deal().leverage).toBe(10)
  })
})
