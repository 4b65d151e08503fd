/*
 * Tests the binary bet sheet from the ticket's arithmetic up to bets that reach a simulated
 * exchange. Most screen tests call open, press buttons by their names and then compare the toasts
 * and the bets added since. The app, the wallet and the stores are shared by all tests, so a test
 * that changes them for its own ends has to put them back, and the order of the steps in open
 * matters.
 */
import { beatsOnly } from '@exchange/Faults'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { Store } from '@/core/Store'
import { TimeZone } from '@/core/time/TimeZone'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes, soon } from '@/testing/soon'
import { Binary, BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { Modal, Panel } from '../../sheet/panels/Panel'
import { DIGITS, Options, SheetOptions, UP } from '../SheetOptions'
import { trackerOf } from '../trackerOf'
import { BinaryTradeSheet } from './BinaryTradeSheet'
import { remainSeconds } from './remainSeconds'

const orderPath = '/api/quiz/open2.htm'

let app: OpenApp
/**
 * Number of the user's bets when the sheet was opened, from which newBets tells the new ones.
 */
let before: number
beforeAll(async () => {
  // A holiday closes the CL market, for the test that presses a side there.
  app = await openApp({ prepare: ({ market }) => market.hours.holidays.add('CL') })
  await soon(() => app.launcher.game.list.length)
})
afterAll(() => app.end())

/**
 * Feeds a price straight into the tracker of the current panel, so the panel must be set first.
 */
function hearPrice(price: number) {
  const tracker = trackerOf(BinaryPanel.panel)!
  act(() => tracker.quote({ symbol: tracker.detail.contractCode, price }))
}

/**
 * Resets side, stake and product before drawing the sheet, since the stores keep what the last
 * test left. With confirms set to false a bet goes out without the confirm page.
 */
async function open({ uid = 'BTCUSDT_1', confirms = true } = {}) {
  before = app.exchange.binary.betsOf(app.user).length
  runInAction(() => Object.assign(app.session.user!, { gameConfirm: confirms }))
  SheetOptions.setBtnIndex(UP)
  SheetOptions.setTradeAmount(10)
  Panel.setProduct(Modal.TYPE_BINARY)
  Panel.setVisible(true)
  BinaryPanel.setPanel(uid)
  hearPrice(30_000)
  const page = renderScreen(<BinaryTradeSheet />)
  await act(answered)
  await act(() => soon(() => app.launcher.cfd.hasLivePrices))
  // After the last test's bet the buttons rest.
  await waitFor(() => expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0))
  return page
}
/**
 * The newest bets come first in the list: with 3 bets before and 5 now, the first 2 are new.
 */
const newBets = () => {
  const bets = app.exchange.binary.betsOf(app.user)
  return bets.slice(0, bets.length - before)
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Invest (USDT)'), text)
/**
 * This label is a row of the confirm page, so finding it means that the page is shown.
 */
const isConfirming = () => !!screen.queryByText('Time left')

// The rate depends on how many digits are named. None or all ten pay 1.8 times the stake, three
// pay 5.994, five pay 3.6 and seven pay 2.556. The text lists the digits in rising order with 0 at
// the end.
it.each([
  [[], DIGITS.NONE, '', '18.0000'],
  [[0, 3, 1], DIGITS.CUSTOM, '1,3,0', '59.9400'],
  [[9, 7, 5, 3, 1], DIGITS.ODD, '1,3,5,7,9', '36.0000'],
  [[0, 2, 4, 6, 8, 1, 1], DIGITS.EVEN, '2,4,6,8,0', '36.0000'],
  [[1, 2, 3, 4, 5, 6, 7], DIGITS.CUSTOM, '1,2,3,4,5,6,7', '25.5600'],
  [[0, 1, 2, 3, 4, 5, 6, 7, 8, 9], DIGITS.ALL, '1,2,3,4,5,6,7,8,9,0', '18.0000'],
])('the digits %j are of kind %i, read "%s" and pay %s for 10', (digits, ...expected) => {
  const ticket = new Options()
  ticket.setTradeAmount('10')
  // This is not a whole stake and is refused, so the payouts are still those for 10.
  ticket.setTradeAmount('12.')
  // Naming a digit twice takes it out again, which is why the fourth row ends as EVEN in spite of
  // its two ones.
  for (const digit of digits) ticket.setDigitSelect(digit)
  ticket.syncDigitsType()
  expect([ticket.digitsType, ticket.digitSelectText, ticket.incomeTotal]).toEqual(expected)
})

// The limit is 500, so 501 is the first whole stake above it.
it.each([0, '', 'abc', 501, Number.POSITIVE_INFINITY])('sends no stake of %p', (stake) => {
  const ticket = new Options()
  BinaryPanel.setPanel('BTCUSDT_1')
  ticket.setTradeAmount(stake)
  expect(ticket.submitTrade(true)).toBeNull()
})

it.each([
  [75_300, 1, 16],
  [400, 1, 1],
  [0, 1, 60],
  [-2500, 1, 60],
  [130_000, 2, 10],
])('%i ms before the cut-off of a %i min round shows %i s', (left, interval, seconds) => {
  // Full rounds are left out and the rest is rounded up: 75.3 s in one-minute rounds leaves 15.3
  // s, shown as 16. At or after the cut-off the count stands at a whole round, 60, and not at 0.
  expect(remainSeconds(1e6 + left, interval, 1e6)).toBe(seconds)
})

it('takes whole stakes up to the limit, and asks for one that is missing', async () => {
  const page = await open()
  // The comma is dropped and 1250 is lowered to 500, which pays 500 * 1.8 = 900.
  type('1,250')
  expect(screen.getByText('$900.0000')).toBeTruthy()
  type('0010')
  expect(screen.getByDisplayValue('10')).toBeTruthy()
  type('')
  // Typed key by key on top of what the field holds, because the form may rewrite it. The comma
  // after 12 turns into a point, and the 5 and 0 after it are dropped.
  for (const key of '12,50') type(screen.getByLabelText('Invest (USDT)').props.value + key)
  expect([screen.getByDisplayValue('12.'), SheetOptions.tradeAmount]).toEqual([expect.anything(), '12'])
  // A lone point is no stake, so the next press asks for an amount.
  type('.')
  press('Up')
  // Setting the store directly goes around the lowering in the field, so 600 gets as far as
  // Confirm and is refused there.
  SheetOptions.setTradeAmount(600)
  press('Up')
  press('Confirm')
  await act(answered)
  expect(page.toasts()).toEqual(['Please key in amount', 'Max margin(USDT): 500'])
  expect(newBets()).toEqual([])
})

it('lowers a stake to the maximum, also when the balance comes late', async () => {
  const wallet = app.launcher.user.wallet!
  const { toObj } = wallet
  const know = (coins: typeof toObj) =>
    act(() =>
      runInAction(() => {
        wallet.toObj = coins
      }),
    )
  await open()
  // Without any coins the balance is unknown, and just the limit of 500 applies: 1250 becomes 500
  // and 400 stays.
  know({})
  const seen = []
  for (const change of [
    () => type('1250'),
    () => type('400'),
    () => know({ USDT: Object.create(toObj.USDT!, { money: { value: 33.5 } }) }),
  ]) {
    change()
    seen.push(SheetOptions.tradeAmount)
  }
  // The other tests need the wallet's real coins back. The last change above lowered 400 to 33,
  // the whole part of a balance of 33.5.
  know(toObj)
  expect(seen).toEqual([500, '400', 33])
})

it('only switches sides at the first press, and not in a closed market', async () => {
  const page = await open({ uid: 'CL_1', confirms: false })
  press('Down')
  expect([page.toasts(), SheetOptions.btnIndex]).toEqual([['The Market is Closed'], UP])
  act(() => BinaryPanel.setPanel('ETHUSDT_2'))
  hearPrice(3000)
  // The sheet still stands on Up, so this press selects Down and sends nothing. The next one
  // places the bet.
  press('Down')
  await act(answered)
  expect(newBets()).toEqual([])
  press('Down')
  await act(answered)
  expect(newBets()).toMatchObject([{ commodityCode: 'ETHUSDT', interval: 2, buy: false, mantissa: '' }])
})

it('places one bet however often Up and Down are pressed while it is on its way', async () => {
  await open({ confirms: false })
  // Holding the order keeps the first bet on its way while the other three presses come.
  const held = app.exchange.faults.hold(orderPath)
  for (const name of ['Up', 'Up', 'Down', 'Down']) press(name)
  await held.arrived
  held.release()
  await act(answered)
  expect(newBets()).toMatchObject([{ buy: true, amount: 10 }])
})

it('takes one press on Confirm, also just after the acceptance', async () => {
  const page = await open()
  act(() => SheetOptions.setDigitsType(DIGITS.EVEN))
  press('Up')
  expect(within(screen.getByLabelText('Mantissa')).getByText('2,4,6,8,0')).toBeTruthy()
  press('Confirm')
  // This press comes before the answer to the first one.
  press('Confirm')
  await soon(() => page.toasts().includes('Success'))
  // The page may still be there for a moment after the success message, and a press in that moment
  // must not bet again.
  if (isConfirming()) press('Confirm')
  await passes(() => expect(isConfirming()).toBe(false))
  await act(answered)
  expect(newBets()).toMatchObject([{ mantissa: '2,4,6,8,0' }])
})

it('confirms a bet on the next round as soon as the last one takes none', async () => {
  await open()
  press('Up')
  const tracker = trackerOf(BinaryPanel.panel)!
  const round = () => app.exchange.binary.rounds('BTCUSDT', 1).thisIssue
  // No poll comes to help.
  act(() => tracker.inactive())
  // The first update leaves a minute for bets and the second ends them now, so the page sees the
  // round close and must ask for new rounds itself. An openTime of 0 shows no closing time.
  for (const wait of [60_000, 0])
    act(() => tracker.update({ thisIssue: { ...round(), presellEndTime: Date.now() + wait, openTime: 0 } }))
  const closingTime = () => TimeZone.formatTime(round().openTime, 'YYYY-MM-DD HH:mm:ss')
  await passes(() => expect(!!screen.queryByText(closingTime())).toBe(true))
  // Polling goes on for the tests that follow.
  tracker.active()
})

it.each([
  ['before the end of its bets', 5000, 4000, 'this'],
  ['after it, without an answer since', 5000, 6000, 'next'],
  ['after the next one, too', 5000, 66_000, 'none'],
  ["when the phone's clock is ahead", -300_000, 0, 'this'],
])('names the round that a bet joins: %s', (_, end, later, joined) => {
  const tracker = trackerOf('BTCUSDT_1')!
  const now = Date.now()
  // Two rounds whose bets end a minute apart. Their endTime holds the bare offset, which tells
  // below which round was found.
  const [thisIssue, nextIssue] = [end, end + 60_000].map((presellEndTime) => ({
    endTime: presellEndTime,
    presellEndTime: now + presellEndTime,
    endPrice: null,
  }))
  act(() => tracker.update({ thisIssue, nextIssue }))
  const ends = { this: end, next: end + 60_000 }
  // With ends at 5 s and 65 s, a bet after 4 s joins this round, after 6 s the next and after 66 s
  // none. When both ends are already past as the answer arrives, the phone's clock is not believed
  // and this round counts.
  expect(tracker.roundAt(now + later)?.endTime).toBe(ends[joined as keyof typeof ends])
})

it("bets on the next month's contract as soon as its price has come, and confirms it anew", async () => {
  const page = await open({ uid: 'NQ_1' })
  type('25')
  // Kept to be put back later, since the faults belong to the shared exchange.
  const { frames } = app.exchange.faults
  app.exchange.faults.frames = beatsOnly
  app.exchange.binary.rollOver('NQ', 'GC2703')
  // Going to the background and back makes the app learn of the new contract.
  act(() => Store.setAppState('background'))
  act(() => Store.setAppState('active'))
  await act(answered)
  // The new contract has no price yet, so Confirm gives a message and places no bet.
  press('Up')
  press('Confirm')
  await act(answered)
  expect([page.toasts(), newBets()]).toEqual([['Please key in price'], []])
  app.exchange.faults.frames = frames
  // With the frames restored, a tick brings the first price of the new contract, and the same page
  // can then place the bet with the stake of 25 kept.
  app.exchange.tick()
  await act(() => soon(() => trackerOf('NQ_1')!.price))
  press('Confirm')
  await act(answered)
  expect(newBets()).toMatchObject([{ amount: 25, livePrice: trackerOf('NQ_1')!.price }])
  BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
  // A change of contract while the confirm page is open must close it, so that the user confirms
  // the new contract afresh.
  app.exchange.binary.rollOver('NQ', 'NQ2703')
  await act(() => app.launcher.game.start())
  expect(isConfirming()).toBe(false)
})

it("leaves the confirm page for another product, whose bet has none of the first one's digits", async () => {
  await open()
  act(() => SheetOptions.setDigitsType(DIGITS.ODD))
  press('Up')
  act(() => BinaryPanel.setPanel('ETHUSDT_1'))
  expect([isConfirming(), SheetOptions.digitSelect]).toEqual([false, []])
})

it('never opens on the confirm page, and leaves it in the background', async () => {
  // Set before the sheet is drawn, to show that opening it leads back to the form.
  BinaryPanel.setPanelFunction(Binary.PANEL_CONFIRMATION)
  await open()
  expect(isConfirming()).toBe(false)
  press('Up')
  expect(isConfirming()).toBe(true)
  act(() => Store.setAppState('background'))
  expect(isConfirming()).toBe(false)
})

it.each([
  ['turns to the order form', Modal.TYPE_BINARY, true],
  ['closes without a product, which has no form', null, false],
])('a positions sheet that goes to the background %s', async (_, product, isOpen) => {
  await open()
  act(() => {
    Store.setAppState('active')
    Panel.setFunction(Modal.FUNC_POSITION)
    Panel.setProduct(product)
    // Stands for a sheet that was open earlier, so the test sees both flags change together.
    Panel.setPrevVisible(true)
    Store.setAppState('background')
  })
  await passes(() => expect([Panel.visible, Panel.prevVisible]).toEqual([isOpen, isOpen]))
  expect(Panel.funcType).toBe(Modal.FUNC_TRADE)
  // Panel and app state are shared, so they are put back for the next row.
  Panel.setPrevVisible(false)
  Store.setAppState('active')
})
