/*
 * Checks that a page opened before the products have loaded shows its product once they arrive.
 * Each case starts the app with the initial request refused, renders a bare page that just calls
 * useProductFocus, and then lets the request through. The panel's chart must go from null to the
 * product of the route.
 */
import { setup } from '@/core/app/setup'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'
import type { Kind } from '@/core/trading/kinds'
import { renderScreen } from '@/testing/renderScreen'
import { answered, passes } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'
import { BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { MarginPanel } from '@/trade/sheet/panels/MarginPanel'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { SpotPanel } from '@/trade/sheet/panels/SpotPanel'
import { useProductFocus } from './useProductFocus'

jest.setTimeout(60_000)

const initial = '/api/trade/commodity/initial'
const panels = { margin: MarginPanel, binary: BinaryPanel, spot: SpotPanel, perpetual: PerpetualPanel }

/**
 * The hook needs a screen that can take focus, so this page has nothing else to draw.
 */
const Page = ({ kind, chart }: { kind: Kind; chart?: string }) => {
  useProductFocus(kind, { chart })
  return null
}

/**
 * Kept outside the test so that afterEach can end the app even when an expectation fails.
 */
let app: Awaited<ReturnType<typeof startApp>>
afterEach(() => endApp(app))

it.each<[Kind, string | undefined]>([
  ['margin', 'ETHUSDT'],
  ['spot', 'ETHUSDT_CC'],
  ['perpetual', 'ETH-USDT'],
  ['binary', undefined],
])('shows the %s product that was opened before the engines had any', async (kind, chart) => {
  // The order matters: the address and the refusal must be in place before setup runs, or the
  // products could load before the page opens.
  app = await startApp()
  process.env.EXPO_PUBLIC_DOMAIN = app.exchange.url
  app.exchange.faults.refuse(initial)
  await setup()
  renderScreen(<Page kind={kind} chart={chart} />)
  await answered()
  expect(panels[kind].chart).toBeNull()

  app.exchange.faults.allow(initial)
  QuoteSubscription.subscribeSpotPerp()
  // The binary case names no chart, so any product will do there. The others must get exactly the
  // one they asked for.
  await passes(() => expect(panels[kind].chart).toEqual(chart ?? expect.any(String)), 20_000)
  expect(panels[kind].cache).toBe(panels[kind].chart)
})
