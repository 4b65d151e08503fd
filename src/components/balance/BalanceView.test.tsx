/*
 * Renders the balance card on top of a started app with a logged-in user and checks the texts it
 * shows. The tests share one `app`, and the expected fiat values are computed from the rates that
 * its wallet holds, not from fixed numbers.
 */
import { render, screen } from '@testing-library/react-native'
import { passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { BalanceView } from './BalanceView'

// Returns the key as the text, so the card renders without loaded translations.
jest.mock('react-i18next', () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
  await app.launcher.app.updateCurrency()
  await app.session.login(trader)
  await app.session.wallet!.updateFiat('USD')
  // The rates may arrive after `updateFiat` has resolved, and the first test needs both of them.
  await passes(() => expect(dollar()?.rate).toMatchObject({ USDT: 1, BTC: expect.anything() }))
})
afterAll(async () => {
  await endApp(app)
})
/**
 * Looks the record up on each call, so that it sees rates which arrived since the last one.
 */
const dollar = () => app.session.wallet!.toFiat.find(({ code }) => code === 'USD')

it('shows the fiat value of an amount in any coin', () => {
  const { rerender } = render(<BalanceView data={{ equity: '1234.5678', equityPrecision: 2 }} />)
  screen.getByText('1,234.56')
  screen.getByText('≈ $1,234.56 USD')

  rerender(<BalanceView data={{ equity: 0.5, equityPrecision: 8, coin: 'BTC' }} />)
  screen.getByText('0.50000000')
  // The card shows 0.5 BTC, hence half the rate. The shown text has only two decimals, so the
  // comparison below allows a difference of just under 0.05.
  const worth = Number(dollar()!.rate.BTC) / 2
  expect(worth).toBeGreaterThan(1000)
  const line = screen.getByText(/^≈/).props.children as string
  expect(Number(line.replace(/[^\d.]/g, ''))).toBeCloseTo(worth, 1)
})

it('shows no amount below zero, but the shares and what is unknown as they are', () => {
  const chartData = [
    { layer: 0, percentage: -3.2, text: 'Loss', value: '-3,500.00' },
    { text: 'Cross', value: '--' },
  ]
  // One `0` is the total, as no equity is given, and the other is the loss of -3,500.00 in the
  // legend.
  const { rerender } = render(<BalanceView data={{ chartData }} />)
  expect(screen.getAllByText('0')).toHaveLength(2)
  screen.getByText('--')
  rerender(<BalanceView data={{ chartData, showChartValue: false }} />)
  screen.getByText('-3.2%')
})
