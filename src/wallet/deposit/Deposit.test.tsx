/*
 * Checks above all that what the user can copy belongs to the coin, chain and user now shown, even
 * when requests fail or answer late. `copied` presses the button and reports what reached the
 * clipboard, and `addressOn` gives the address that the simulated exchange has for the user on a
 * chain. Tests steer the exchange by refusing or holding back requests.
 */
import { chainAddress } from '@exchange/families/wallet/chainAddress'
import { act, screen } from '@testing-library/react-native'
import { Asset } from 'expo-media-library'
import { clipboard } from '@/platform/clipboard'
import { pick, press, reconnect, settled, shows } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { Deposit } from './Deposit'

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

const path = 'getAddressFromCoinsDo'
const deposit = (coin: string) => <Deposit {...routeProps('depositPage', { coin })} />
const addressOn = (mainnet: string) => chainAddress(app.user.id, mainnet)

async function open(coin = 'USDT') {
  const page = renderScreen(deposit(coin), { route: 'depositPage' })
  await settled()
  return page
}

/**
 * The spy is cleared at each call, so the result belongs to this press alone. It is undefined when
 * the press copied nothing, as with a disabled button.
 */
function copied() {
  const copy = jest.spyOn(clipboard, 'copy').mockClear().mockResolvedValue(true)
  press('Copy')
  return copy.mock.lastCall?.[0]
}

it('copies nothing while the chosen chain’s address has failed, and tries again', async () => {
  const page = await open()
  expect(copied()).toBe(addressOn('TRX'))
  // Refused twice: once for the new network and once for "Try again". The request after that gets
  // through.
  app.exchange.faults.refuse(path, { status: 500 }, 2)
  pick(/^Network/, 'ERC20')
  expect(copied()).toBeUndefined()
  await settled()
  press('Try again')
  await settled()
  expect(copied()).toBeUndefined()
  expect(page.toasts()).toHaveLength(1)
  // Picking the network that is already chosen asks for its address again.
  pick(/^Network/, 'ERC20')
  await settled()
  expect(copied()).toBe(addressOn('ETH'))
})

it('asks for the chains until they have come, and shows no minimum before', async () => {
  // Refused once only, so the load that follows the reconnect brings the chains.
  app.exchange.faults.refuse('/api/setting/chains', { status: 500 }, 1)
  await open()
  expect([shows('-- USDT'), shows('Try again')]).toEqual([true, true])
  await reconnect()
  expect([copied(), shows('-- USDT')]).toEqual([addressOn('TRX'), false])
})

it('keeps the address when the chains come anew in another order', async () => {
  await open()
  screen.unmount()
  // The wallet still holds the earlier chains when the page opens again, so TRX is chosen before
  // the new answer puts ETH first. The choice must stay and the address be asked for once, while
  // the minimum changes to 7.
  const data = ['ETH', 'TRX'].map((mainnet) => ({ mainnet, chainShow: mainnet, rechargeMin: 7 }))
  app.exchange.faults.refuse('/api/setting/chains', { text: JSON.stringify({ code: 200, data }) })
  const load = jest.spyOn(app.session.wallet!.toObj.USDT!, 'getAddress')
  await open()
  expect([shows('7 USDT'), copied(), load.mock.calls.length]).toEqual([true, addressOn('TRX'), 1])
})

it('drops the late address of another chain', async () => {
  await open()
  // Holds back the answer for ERC20 until the one for TRC20 is on the screen, so that the older
  // request is the last to arrive.
  const held = app.exchange.faults.hold(path)
  pick(/^Network/, 'ERC20')
  await act(() => held.arrived)
  pick(/^Network/, 'TRC20')
  await screen.findByText(addressOn('TRX'), { includeHiddenElements: true })
  setTimeout(held.release, 100)
  await settled()
  expect(copied()).toBe(addressOn('TRX'))
})

it('forgets the address at once with the coin, and with the user', async () => {
  const page = await open()
  page.rerender(deposit('BTC'))
  // Read right after the new render, without waiting: the USDT address must be gone before the one
  // for BTC has come.
  expect([copied(), shows('TRC20')]).toEqual([undefined, false])
  await settled()
  expect(copied()).toBe(addressOn('BTC'))
  await act(async () => app.session.logout())
  expect(copied()).toBeUndefined()
})

it('shows the memo for EOS only', async () => {
  const page = await open()
  // The memo is the user's id, so it must not turn up on the page of another coin.
  expect(shows(String(app.user.id))).toBe(false)
  page.rerender(deposit('EOS'))
  expect(shows(String(app.user.id))).toBe(true)
})

it('says that the picture is saved only when it is', async () => {
  const page = await open()
  // Only the first save fails. It must leave no toast, and the second exactly one.
  jest.mocked(Asset.create).mockRejectedValueOnce(new Error('No room'))
  for (const toasts of [[], ['Action completed successfully']]) {
    press('Save Picture')
    await settled()
    expect(page.toasts()).toEqual(toasts)
  }
})
