/*
 * Runs the perpetual position panel against a simulated exchange and checks closing, triggers,
 * history and totals through what the user sees and what the exchange holds. One app serves the
 * whole suite, and the account is emptied before each test. The helpers open a position, render
 * the panel and press or type by accessible name. Answers can be held back or refused by path,
 * which lets a test act between a request and its reply.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native'
import BigNumber from 'bignumber.js'
import { Store } from '@/core/Store'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes } from '@/testing/soon'
import { PositionPanel } from '../sheet/panels/PositionPanel'
import { SheetPosition } from '../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../sheet/stores/SheetPositionPerpetual'
import { getPerp } from './getPerp'
import { getProduct } from './getProduct'
import { PerpetualPositionPanel } from './PerpetualPositionPanel'

const stopLoss = 'Stop Loss Price (USDT)'

let app: OpenApp
/**
 * A function, because app is assigned only in beforeAll and the user's state has to be read
 * afresh.
 */
const account = () => app.exchange.perpetual.account(app.user)
const holding = () => account().holdings[0]!
/**
 * Takes the last button of that name: a page opened over the list repeats names such as "Close
 * Order", and the later one is on top.
 */
const press = (name: string) =>
  act(async () => void fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!))
const askFirst = (perpetualConfirmClose: boolean) =>
  app.launcher.user.user!.changeSettings(() => ({ perpetualConfirmClose }))

/**
 * A label can match more than the field itself, so the element that accepts text is picked. Focus
 * comes first, as it does for a user.
 */
function type(name: string, text: string) {
  const input = screen.getAllByLabelText(name).find(({ props }) => props.onChangeText)!
  fireEvent(input, 'focus')
  fireEvent.changeText(input, text)
}

/** The list with one long position. */
async function open(code = 'BTC-USDT', contracts = 500) {
  // Volume is in contracts, while the panel shows coins: 500 BTC contracts are 0.5 BTC, and 5 XRP
  // contracts are 50 XRP.
  const { perpetual } = app.exchange
  perpetual.open(account(), perpetual.contract(code), {
    side: 1,
    volume: new BigNumber(contracts),
    attached: [],
  })
  // The engine must know the position before the panel is rendered, because the tests look for its
  // buttons straight away.
  await getPerp().updatePositionAndCurrent()
  const page = renderScreen(<PerpetualPositionPanel />)
  await answered()
  return page
}

async function openTriggers() {
  await press('Details')
  // Gives the product a market price of 30,000, against which the trigger prices typed later are
  // judged.
  act(() => getProduct()?.updateRealTimeMarketPrice({ marketPrice: 30_000 }))
  await press('TP/SL')
}

/** Presses a button again while the answer to its first press is held back. */
async function pressTwice(name: string, path: string) {
  const held = app.exchange.faults.hold(path)
  await press(name)
  // Waits until the first request has reached the exchange, so the second press falls between
  // request and answer.
  await held.arrived
  await press(name)
  held.release()
  await answered()
}

beforeAll(async () => {
  app = await openApp({ page: 'perpetualPage', prepare: ({ market }) => market.setPrice('BTC', 30_000) })
  PositionPanel.setProduct(3)
})
afterAll(() => app.end())
beforeEach(async () => {
  // Clears what an earlier test left behind. The balance is not reset but topped up, so tests
  // compare it with a value read at the time.
  Object.assign(account(), { isAccepted: true, holdings: [], tickets: [] })
  app.user.perpetual.add('USDT', 1000)
  SheetPosition.setPerpetualTabIndex(0)
  await askFirst(false)
  await answered()
})

describe('the close page', () => {
  it.each([
    [false, 'Close Order'],
    [true, 'Confirm'],
  ])('closes once for two taps (asks first: %s)', async (isAsked, button) => {
    await askFirst(isAsked)
    await open()
    await press('Close Order')
    type('Amount', '0.2')
    if (isAsked) await press('Close Order')
    // A second close of 0.2 would leave 0.1 of the 0.5, so the 0.3 expected below proves that one
    // went through.
    await pressTwice(button, '/swap/future/position')
    expect([holding().amount.toFixed(), SheetPositionPerpetual.showClose]).toEqual(['0.3', false])
  })

  it("does not take the user's own close for a position that is gone", async () => {
    await open()
    await press('Close Order')
    type('Amount', '0.5')
    // The exchange carries out the close while its answer is held, so the position vanishes from
    // the engine before the panel hears of its own success.
    const held = app.exchange.faults.hold('/swap/future/position')
    await press('Close Order')
    await passes(() => expect(getPerp().position.rawData).toEqual([]))
    // Lets pending effects run, so that a wrong notice would have had time to appear.
    await act(async () => {})
    expect(screen.queryByText('Position no longer exist')).toBeNull()
    held.release()
    await screen.findByText('No positions')
  })

  it('leaves the details too when the user went back to them before the answer', async () => {
    await open()
    await press('Details')
    await press('Close')
    type('Amount', '0.5')
    const held = app.exchange.faults.hold('/swap/future/position')
    await press('Close Order')
    // The cross, as the system's Back.
    await press('Close')
    await passes(() => expect(getPerp().position.rawData).toEqual([]))
    const isToldGone = () => !!screen.queryByText('Position no longer exist')
    await act(async () => {})
    // Checked while the answer is still held: the close page is left, and no notice has come.
    expect([SheetPositionPerpetual.showClose, isToldGone()]).toEqual([false, false])
    held.release()
    await screen.findByText('No positions')
    expect(isToldGone()).toBe(false)
  })

  it('sends no limit close without its limit', async () => {
    const page = await open()
    await press('Close Order')
    await press('Switch from Market')
    type('Price (USDT)', '')
    type('Amount', '0.2')
    await press('Close Order')
    await answered()
    // An order of before may still be announced.
    expect(page.toasts().join()).toMatch(/Please key in price/)
    expect(holding().amount.toFixed()).toBe('0.5')
  })

  it('asks about a limit close with its limit, and then offers only the rest', async () => {
    await askFirst(true)
    await open()
    await press('Close Order')
    await press('Switch from Market')
    type('Price (USDT)', '30100')
    type('Amount', '0.2')
    await press('Close Order')
    screen.getByText('Are you sure you want to close the current position at 30,100 USDT?')
    await press('Confirm')
    // The limit of 30,100 is above the market, so the order waits and ties up 200 of the 500
    // contracts. The 300 that remain are the 0.300 BTC offered next.
    await passes(() => expect(getPerp().position.rawData[0]?.availPosition).toBe('300'))
    await press('Close Order')
    within(screen.getByLabelText('Available (BTC)')).getByText('0.300')
  })

  it.each([true, false])('asks about another amount than was typed (and else: %s)', async (isAsked) => {
    await askFirst(isAsked)
    // One contract is 10 XRP, so the typed 15 can't be closed exactly and becomes 10. Since that
    // differs from what was typed, the question comes even when the user has turned questions off.
    await open('XRP-USDT', 5)
    await press('Close Order')
    type('Amount', '15')
    await press('Close Order')
    expect(screen.getByLabelText('Amount').props.value).toBe('10')
    screen.getByText(/^Are you sure you want to close/)
    // Nothing was sent yet: the full 50 are still held.
    expect(holding().amount.toFixed()).toBe('50')
  })

  it('asks again when the position has shrunk below the amount that it asked about', async () => {
    await askFirst(true)
    await open()
    await press('Close Order')
    type('Amount', '0.5')
    await press('Close Order')
    // Closes 300 of the 500 contracts behind the panel's back. The 0.5 in the open question is
    // then more than the 0.2 left, so the dialog has to go.
    app.exchange.perpetual.close(account(), holding(), new BigNumber(300))
    await passes(() => expect(getProduct()?.amount).toBe(0.2))
    expect(SheetPosition.perpetualRevokePositionDialogIsVisible).toBe(false)
    await press('Close Order')
    await press('Confirm')
    await passes(() => expect(account().holdings).toEqual([]))
  })

  it('goes with the panel', async () => {
    await open()
    await press('Details')
    await press('Close')
    expect(SheetPositionPerpetual).toMatchObject({ showClose: true, showDetails: true })
    screen.unmount()
    // The store outlives the panel, so flags left on would reopen both pages the next time.
    expect(SheetPositionPerpetual).toMatchObject({ showClose: false, showDetails: false })
  })

  it('closes, with its dialog, when the engine switches to an order form', async () => {
    await askFirst(true)
    await open()
    await press('Close Order')
    type('Amount', '0.2')
    await press('Close Order')
    act(() => getPerp().setConfigData({ code: 'ETH-USDT', editMode: PERPETURL.EDIT_MODE_TYPES.OPEN }))
    // This text belongs to the list, so finding it shows that the close page is gone.
    screen.getByText('Close All')
    expect(SheetPosition.perpetualRevokePositionDialogIsVisible).toBe(false)
  })
})

it('picks up position and balance changes made while the app was in the background', async () => {
  await open()
  await new Promise((resolve) => setTimeout(resolve, 200))
  await answered()
  act(() => Store.setAppState('background'))
  // Read before the change, since the check at the end is about the difference of 100.
  const { accb } = getPerp().funds.accounts.USDT
  account().holdings = []
  app.user.perpetual.add('USDT', -100)
  act(() => Store.setAppState('active'))
  await screen.findByText('No positions')
  await passes(() => expect(getPerp().funds.accounts.USDT.accb).toBeCloseTo(accb - 100))
})

it('adds up no money that is still unknown', async () => {
  app.session.logout()
  // Refused before signing in, so that neither the balance nor the positions ever arrive.
  for (const path of ['account/sumFound', 'future/position']) app.exchange.faults.refuse(path)
  await app.signIn()
  SheetPosition.setWalletFlag(true)
  renderScreen(<PerpetualPositionPanel />)
  const strip = ['PnL(USDT / %)', 'Total(USDT)'].map((label) => within(screen.getByLabelText(label)))
  // Unknown must read "--". Once the paths are allowed again, the same field shows a real zero as
  // 0.0000.
  strip[0]!.getByText(/^--/)
  strip[1]!.getByText('--')
  for (const path of ['account/sumFound', 'future/position']) app.exchange.faults.allow(path)
  await act(() => Promise.all([getPerp().updateAssets(), getPerp().updatePositionAndCurrent()]))
  strip[0]!.getByText(/^0\.0000/)
  strip[1]!.getByText(account().balance.toFixed(4, BigNumber.ROUND_DOWN))
  SheetPosition.setWalletFlag(false)
})

it('is not a larger position for having more margin', async () => {
  await open()
  // Added margin changes the funds behind the position but not its size, so the total must still
  // equal the exchange's notional value.
  holding().extra = new BigNumber(100)
  await act(() => getPerp().updatePositionAndCurrent())
  await press('Details')
  const value = holding().notional.toFormat(4, BigNumber.ROUND_DOWN)
  within(screen.getByLabelText('Total (USDT)')).getByText(value)
})

describe("a position's triggers", () => {
  // Places a trigger on the exchange directly, past the app. Type 1 is the take-profit and type 2
  // the stop-loss.
  const plan = (strategyType: number, triggerPrice: string) =>
    app.exchange.perpetual.plan(account(), holding(), { strategyType, priceType: 1, triggerPrice })

  it('are created once for two taps', async () => {
    await open()
    const create = jest.spyOn(getPerp().position, 'setConditionBatchOrder')
    await openTriggers()
    type(stopLoss, '29800')
    await pressTwice('Confirm', 'createBatch')
    expect(create).toHaveBeenCalledTimes(1)
    // The array must match in length too, so a second plan would fail here.
    expect(holding().plans).toMatchObject([{ strategyType: 2, priceType: 1, triggerPrice: '29800.0' }])
  })

  it('are sent only when the price has changed, and can be changed twice in a row', async () => {
    await open()
    const kept = plan(1, '31000')
    plan(2, '29800')
    await act(() => getPerp().updatePositionAndCurrent())
    await openTriggers()
    // The same price written differently: it must not count as a change, and the kept plan has to
    // stay as it was.
    type('Take Profit Price (USDT)', '31000.0')
    for (const price of ['29700', '29750']) {
      type(stopLoss, price)
      await press('Confirm')
      await answered()
    }
    // Two changes in a row leave one stop-loss, at the last price, beside the untouched
    // take-profit.
    expect(holding().plans).toMatchObject([kept, { triggerPrice: '29750.0' }])
  })

  it('that come while their sheet is open outlive a change of the other one', async () => {
    await open()
    await openTriggers()
    // Placed after the sheet opened, so the sheet's own fields never held it. Saving the stop-loss
    // must not wipe it out.
    const late = plan(1, '31000')
    await act(() => getPerp().updatePositionAndCurrent())
    type(stopLoss, '29800')
    await press('Confirm')
    await answered()
    expect(holding().plans).toMatchObject([late, { strategyType: 2, triggerPrice: '29800.0' }])
  })

  it('tell no success when one of them was refused, until the next order is accepted', async () => {
    const page = await open()
    plan(1, '31000')
    // Waits in real time for announcements to come and go. Done once before counting, so that news
    // of the opening order isn't mistaken for the answer to Confirm.
    const newsPass = () => act(() => new Promise((resolve) => setTimeout(resolve, 1700)))
    await newsPass()
    await act(() => getPerp().updatePositionAndCurrent())
    await openTriggers()
    type('Take Profit Price (USDT)', '31100')
    type(stopLoss, '29800')
    const known = page.toasts().length
    const refusal = { text: '{"code":100010,"message":"Too many orders"}' }
    app.exchange.faults.refuse('createBatch', refusal, 1)
    await press('Confirm')
    await newsPass()
    // The refusal has to be the sole new message: a success for the other trigger would mislead.
    expect(page.toasts().slice(known)).toEqual(['Too many orders'])

    await press('Close')
    await press('Close')
    await press('Switch from Market')
    type('Price (USDT)', '30100')
    type('Amount', '0.2')
    await press('Close Order')
    await passes(() => expect(page.toasts().at(-1)).toBe('Order submitted successfully'))
  })

  // For a long at 30,000 a stop-loss has to be below the market, so 30500 is refused along with a
  // lone point and zero.
  it.each(['.', '0', '30500'])('take no stop-loss at %j', async (text) => {
    await open()
    await openTriggers()
    type('Take Profit Price (USDT)', '31000')
    type(stopLoss, text)
    within(screen.getByTestId('slPrice')).getByText(/^SL must be within/)
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  })

  it('take the largest loss that their range names', async () => {
    await open()
    await openTriggers()
    const leg = within(screen.getByTestId('slPrice'))
    const loss = leg.getByLabelText('PnL')
    fireEvent(loss, 'focus')
    // Far out of range on purpose, to bring up the message that names the limits.
    fireEvent.changeText(loss, '-999')
    // The first negative number in the message is the largest loss. Typed back as it stands, it
    // must be accepted, so the limit itself is within range.
    const [largest] = /-[\d.]+/.exec(leg.getByText(/^SL must be/).props.children)!
    fireEvent.changeText(loss, largest)
    expect(leg.queryAllByText(/^SL must be/)).toHaveLength(0)
  })
})

it('stops loading a history when its tab closes', async () => {
  await open()
  app.exchange.faults.refuse('/swap/future/order/trade')
  fireEvent.press(screen.getByText('Trade History'))
  await passes(() => expect(getPerp().history.pages.hasFailed).toBe(true))
  fireEvent.press(screen.getByText('Orders'))
  app.exchange.faults.allow('/swap/future/order/trade')
  // Leaves time for a further attempt. The path works again by now, so a retry that was still
  // running would fill the history.
  await new Promise((resolve) => setTimeout(resolve, 1200))
  expect(getPerp().history.rawData).toEqual([])
})

it("leaves an order's page when the order has ended elsewhere", async () => {
  const { perpetual } = app.exchange
  // A long limit at 29,000 is below the market of 30,000, so the order stays open instead of
  // filling.
  const [contract, price] = [perpetual.contract('BTC-USDT'), new BigNumber(29_000)]
  const id = perpetual.open(account(), contract, { side: 1, volume: new BigNumber(500), price, attached: [] })
  renderScreen(<PerpetualPositionPanel />)
  fireEvent.press(screen.getByText('Orders'))
  await screen.findByRole('button', { name: 'Details' })
  await press('Details')
  screen.getByText(id)
  perpetual.cancel(account(), id)
  // The cancellation was made on the exchange alone, and the app learns of it by loading the list
  // again.
  await act(() => getPerp().order.setList())
  expect(screen.queryByText(id)).toBeNull()
  screen.getByText('Trade History')
})
