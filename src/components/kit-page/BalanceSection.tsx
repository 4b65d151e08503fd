/*
 * Renders the balance components under one title with fixed sample figures. Nothing is loaded: the
 * buttons have an empty handler, and `TotalBalance` is shown in its loading state.
 */
import { Svgs } from '@/assets/Svgs'
import { BalanceView } from '../balance/BalanceView'
import { ButtonsView } from '../balance/ButtonsView'
import { TotalBalance } from '../balance/TotalBalance'
import { Section } from './Section'

/**
 * The values of layer 0 add up to 12,345.56, which matches the equity below cut to two places, and
 * their percentages to 100. Change them together to keep the sample consistent.
 */
const chartData = [
  { layer: 0, percentage: 62, color: '#00A5FF', text: 'Available', value: '7,654.32' },
  {
    layer: 0,
    percentage: 38,
    color: '#D67E25',
    text: 'In orders',
    value: '4,691.24',
    tip: 'Held by orders.',
  },
  { layer: 1, percentage: 25, color: '#00F2ED', text: 'Profit', value: '+214.80', subText: '+1.77%' },
]
const nothing = () => {}
const items = [
  { source: Svgs.earn.buyCrypto, sourceWidth: 30, text: 'Buy', handlePress: nothing },
  { source: Svgs.earn.depositCrypto, sourceWidth: 30, text: 'Deposit', handlePress: nothing },
  { source: Svgs.earn.transfer, sourceWidth: 30, text: 'Transfer', handlePress: nothing },
]

export const BalanceSection = () => (
  <Section title="Balances">
    <BalanceView data={{ equity: 12345.5678, equityPrecision: 2, chartData }} />
    <ButtonsView items={items} />
    <TotalBalance isLoading />
  </Section>
)
