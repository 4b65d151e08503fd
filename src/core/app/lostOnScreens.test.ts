import { giveTrades } from '@exchange/desks/giveTrades'
import { screen } from '@testing-library/react-native'
import { isAct } from '@/testing/isAct'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered, stopClock } from '@/testing/soon'
import { drawApp } from '@/testing/tour/drawApp'
import { jestDriver } from '@/testing/tour/jestDriver'
import { makeVisit, titleOf } from '@/testing/tour/makeVisit'
import { type Visit, visitsOf } from '@/testing/tour/visits'

// The app is rendered once for all the tests.
jest.mock('@testing-library/react-native', () => jest.requireActual('@testing-library/react-native/pure'))
jest.mock('@/components/charts/Echart', () => ({ Echart: () => null }))

/** Times, and the game's rounds, which open and close meanwhile. */
const clocks = /\d+:\d\d(:\d\d)?|\b\d+s\b|\bBuying .*(?= Position )/g
// Captured before the clock is a fake one: the network runs in real time.
const { setTimeout: wait } = globalThis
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
  return (await look()).text.replace(clocks, '#')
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

/** From now on, of all answers that are asked for together the last comes first. */
function turnAnswersRound() {
  const { faults } = app.exchange
  const deliver = faults.delivers.bind(faults)
  const held: (() => void)[] = []
  faults.delivers = async (path) => {
    await new Promise<void>((resolve) => {
      if (!held.length) wait(() => held.splice(0).forEach((release) => void release()), 30)
      held.unshift(resolve)
    })
    return deliver(path)
  }
  return () => {
    faults.delivers = deliver
  }
}

describe.each([
  ['the trader', true],
  ['a guest', false],
] as const)('to %s', (_who, isSignedIn) => {
  beforeAll(async () => {
    if (isSignedIn) return
    app.session.logout()
    await pass(3)
  })

  it.each(
    visitsOf(isSignedIn, 'en-US')
      .filter(({ presses }) => !presses.length)
      .map((visit) => [titleOf(visit), visit] as const),
  )(
    '%s shows the same when each first answer was lost, and the others came in another order',
    async (_, visit) => {
      const { faults } = app.exchange
      faults.forgetAsked()
      faults.losesFirst = (path) => !isAct(path)
      const restoreOrder = turnAnswersRound()
      const afterFaults = await textOf(visit).finally(restoreOrder)
      faults.losesFirst = () => false
      expect(afterFaults).toBe(await textOf(visit))
    },
    60_000,
  )
})
