import { giveTrades } from '@exchange/desks/giveTrades'
import { screen } from '@testing-library/react-native'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, stopClock } from '@/testing/soon'
import { drawApp } from '@/testing/tour/drawApp'
import { jestDriver } from '@/testing/tour/jestDriver'
import { makeVisit, titleOf } from '@/testing/tour/makeVisit'
import { type Visit, visitsOf } from '@/testing/tour/visits'

// The app is rendered once for all the tests.
jest.mock('@testing-library/react-native', () => jest.requireActual('@testing-library/react-native/pure'))
jest.mock('@/components/charts/Echart', () => ({ Echart: () => null }))

/** What a press of the user sends. Nobody may repeat it. */
const acts = /^(POST|DELETE) (?!.*(isLogin|harge|tradeList|index\.htm))/
/** What moves on between two looks: clocks, and the last Flarion rounds. */
const moving = /\d+:\d\d(:\d\d)?|\b\d+s\b|(BTC - 1m [\d-]+ (\S+ )+?(?=BTC - 1m|\w+$|\n))+/g
let app: OpenApp

/** Advances the app by the given seconds; every request gets its answer meanwhile. */
async function pass(seconds: number) {
  for (let second = 0; second < seconds; second += 1.5) {
    await answered()
    await jest.advanceTimersByTimeAsync(1500)
  }
}

async function textOf(visit: Visit) {
  const look = async () => {
    await jest.advanceTimersByTimeAsync(100)
    return jestDriver.look()
  }
  await makeVisit({ ...jestDriver, look }, { ...visit, skipsTabs: true })
  await pass(12)
  return (await look()).text.replace(moving, '#')
}

beforeAll(async () => {
  stopClock()
  app = await openApp({ prepare: (exchange) => giveTrades(exchange, exchange.users.all[0]!) })
  drawApp()
}, 90_000)
afterAll(() => {
  screen.unmount()
  return app.end()
})

it.each(
  visitsOf(true, 'en-US')
    .filter(({ presses }) => !presses.length)
    .map((visit) => [titleOf(visit), visit] as const),
)(
  '%s shows the same when each first answer was lost',
  async (_, visit) => {
    const { faults } = app.exchange
    faults.forgetAsked()
    faults.losesFirst = (path) => !acts.test(path)
    const afterFaults = await textOf(visit)
    faults.losesFirst = () => false
    expect(afterFaults).toBe(await textOf(visit))
  },
  60_000,
)
