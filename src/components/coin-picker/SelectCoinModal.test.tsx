/*
 * Runs the coin picker against a started app with a logged-in trader, changing the stores directly
 * to set up each case. It checks what is offered and handed on, the retry after a failed load, and
 * that the open list follows the wallet. The tests share one app, so what one leaves in the stores
 * is there for the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { Lang } from '@/core/language/Lang'
import { passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { SelectCoinModal } from './SelectCoinModal'

// Texts appear as their translation keys, so the queries below don't depend on the language.
jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
  await app.launcher.app.updateCurrency()
  await app.session.login(trader)
  // The wallet fills some time after the login, so wait for a coin before any test reads it.
  await passes(() => expect(app.session.wallet!.toObj.BTC?.transferAble).toBe(true))
  // The name holds an English and a Chinese part; the first test expects the one that fits the
  // language.
  const config = { baseCurrency: 'BTC', name: 'Bitcoin;比特币' }
  Object.assign(app.launcher.spot.total, { BTCUSDT_CC: { config } })
})
afterAll(async () => {
  await endApp(app)
})

it('offers what the operation takes, and hands on the choice with its name', () => {
  const [onChange, close] = [jest.fn(), jest.fn()]
  const picker = <SelectCoinModal visible filter="buyAble" onChange={onChange} close={close} />
  act(() =>
    runInAction(() => {
      app.session.payment!.target = ['USDT', 'BTC']
    }),
  )
  render(picker)
  // A row carries the coin's name as label and a trending chip doesn't, so label queries look at
  // the list alone.
  expect(screen.queryByLabelText('ETH')).toBeNull()
  expect(screen.getAllByText('BTC', { exact: true })).toBeTruthy()

  fireEvent.changeText(screen.getByLabelText('assets.modal.search'), 'usd')
  expect(screen.queryByLabelText('BTC')).toBeNull()
  fireEvent.press(screen.getByLabelText('USDT'))
  expect(onChange).toHaveBeenLastCalledWith({ coin: 'USDT', configName: 'USDT' })
  expect(close).toHaveBeenCalledTimes(1)

  // The search for 'usd' still hides the BTC row, so this text is the trending chip, which the
  // search leaves alone.
  fireEvent.press(screen.getByText('BTC'))
  expect(onChange).toHaveBeenLastCalledWith({ coin: 'BTC', configName: 'Bitcoin' })
  // The picker stays mounted; the name must follow the language at the time of the press.
  runInAction(() => {
    Lang.language = 'zh-CN'
  })
  fireEvent.press(screen.getByText('BTC'))
  expect(onChange).toHaveBeenLastCalledWith({ coin: 'BTC', configName: '比特币' })
})

it('offers to try again while it is unknown what can be bought', async () => {
  const { supports } = app.session.payment!
  const picker = <SelectCoinModal visible filter="buyAble" close={() => {}} />
  // Forgetting the earlier load and emptying the target puts the picker back to not knowing what
  // can be bought.
  supports.forget()
  act(() =>
    runInAction(() => {
      app.session.payment!.target = []
    }),
  )
  // Must be in place before `load` runs. The request made by the retry button then succeeds and
  // brings USDT.
  app.exchange.faults.refuse('/recharge/supports', { status: 500 }, 1)
  await act(() => supports.load())
  render(picker)
  expect(screen.queryByText('common.noData')).toBeNull()
  fireEvent.press(screen.getByText('kit.loadAgain'))
  await screen.findByLabelText('USDT')
})

it('fills as soon as the wallet has coins', () => {
  const { toCrypto } = app.session.wallet!
  const setCoins = (coins: typeof toCrypto) =>
    act(() =>
      runInAction(() => {
        app.session.wallet!.toCrypto = coins
      }),
    )
  setCoins([])
  render(<SelectCoinModal visible filter="transferAble" close={() => {}} />)
  // An empty wallet shows neither a coin nor the message that there is no data.
  expect([screen.queryByLabelText('ETH'), screen.queryByText('common.noData')]).toEqual([null, null])
  // Puts the original coins back, which also restores the shared wallet.
  setCoins(toCrypto)
  screen.getByLabelText('ETH')
})
