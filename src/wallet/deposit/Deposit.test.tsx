import { chainAddress } from '@exchange/families/wallet/chainAddress'
import { act, screen } from '@testing-library/react-native'
import { Asset } from 'expo-media-library'
import { clipboard } from '@/platform/clipboard'
import { pick, press, settled, shows } from '@/testing/formActs'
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

function copied() {
  const copy = jest.spyOn(clipboard, 'copy').mockResolvedValue(true)
  press('Copy')
  return copy.mock.lastCall?.[0]
}

it('holds no address while the chosen chain’s has failed, and asks again for the same choice', async () => {
  await open()
  expect(copied()).toBe(addressOn('TRX'))
  app.exchange.faults.refuse(path, { status: 500 }, 1)
  pick(/^Network/, 'ERC20')
  expect(copied()).toBe(' ')
  await settled()
  expect(copied()).toBe(' ')
  pick(/^Network/, 'ERC20')
  await settled()
  expect(copied()).toBe(addressOn('ETH'))
})

it('drops the late address of another chain', async () => {
  await open()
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
  expect([copied(), shows('TRC20')]).toEqual([' ', false])
  await settled()
  expect(copied()).toBe(addressOn('BTC'))
  await act(async () => app.session.logout())
  expect(copied()).toBe(' ')
})

it('shows the memo for EOS only', async () => {
  const page = await open()
  expect(shows(String(app.user.id))).toBe(false)
  page.rerender(deposit('EOS'))
  expect(shows(String(app.user.id))).toBe(true)
})

it('says that the picture is saved only when it is', async () => {
  const page = await open()
  jest.mocked(Asset.create).mockRejectedValueOnce(new Error('No room'))
  for (const toasts of [[], ['Action completed successfully']]) {
    press('Save Picture')
    await settled()
    expect(page.toasts()).toEqual(toasts)
  }
})
