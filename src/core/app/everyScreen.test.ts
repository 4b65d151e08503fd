/*
 * Visits each screen in one running app, first signed out and then signed in, and fails a visit
 * that logs an unexpected warning or error. The console spies fill a shared list, which every
 * visit empties when it checks it. The groups depend on their order, because signing in changes
 * the app for all that follows.
 */
import { format } from 'node:util'
import { giveTrades } from '@exchange/desks/giveTrades'
import { screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { type OpenApp, openApp } from '@/testing/openApp'
import { drawApp } from '@/testing/tour/drawApp'
import { jestDriver } from '@/testing/tour/jestDriver'
import { makeVisit, titleOf } from '@/testing/tour/makeVisit'
import { visitsOf } from '@/testing/tour/visits'

// The app is rendered once for all the tests.
jest.mock('@testing-library/react-native', () => jest.requireActual('@testing-library/react-native/pure'))

// Caused by a library, by this test's reduced motion, and by callbacks in route parameters (routes are never
// saved).
const harmless = /InteractionManager has been deprecated|Reduced motion setting|Non-serializable values/
const warnings: string[] = []
let app: OpenApp

beforeAll(async () => {
  app = await openApp({
    isSignedIn: false,
    prepare: (exchange) => giveTrades(exchange, exchange.users.all[0]!),
  })
  // The spies come before the first drawing, so whatever that logs counts against the first visit.
  for (const level of ['warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation((...parts) => warnings.push(format(...parts)))
  jest.spyOn(Image, 'getSize').mockImplementation(async () => ({ width: 3, height: 2 }))
  drawApp()
})
afterAll(() => {
  screen.unmount()
  return app.end()
})

describe.each([
  ['a stranger', false],
  ['the trader', true],
])('Android draws for %s', (_, isSignedIn) => {
  beforeAll(() => isSignedIn && app.signIn())

  it.each(visitsOf(isSignedIn, 'en-US').map((visit) => [titleOf(visit), visit] as const))(
    '%s',
    async (_, visit) => {
      await makeVisit(jestDriver, visit)
      // Emptying the list here keeps one screen's warnings from failing the next visit too.
      expect(warnings.splice(0).filter((text) => !harmless.test(text))).toEqual([])
    },
  )
})
