/*
 * Counts how often a margin list is requested when the app returns from the background, for a list
 * that loads only while held and for the positions, which load regardless.
 */
import { Core } from '@/core/Core'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'
import { answered } from '@/testing/soon'

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())

/** Sends the app to the background, and counts the loads of a list when it comes back. */
async function loadsAfterPause(path: string) {
  await answered()
  const connect = jest.spyOn(Core.Req, 'connect')
  app.launcher.close()
  Store.setAppState('background')
  // Requests sent before the return don't count, only those that resuming sends at once.
  connect.mockClear()
  app.launcher.reStart()
  Store.setAppState('active')
  return connect.mock.calls.filter(([{ url }]) => url === path).length
}

it('loads a held list again when the app comes back, until its last holder releases it', async () => {
  const { record } = app.launcher.cfd
  const [releaseChart, releaseSheet] = [record.hold(), record.hold()]
  // Holds are counted: one of two is left, so polling goes on.
  releaseChart()
  expect(await loadsAfterPause(apiPaths.margin.history)).toBe(1)
  releaseSheet()
  expect(await loadsAfterPause(apiPaths.margin.history)).toBe(0)
})

it('loads the positions again when the app comes back, whether or not a screen shows them', async () => {
  const { holding } = apiPaths.margin
  expect(await loadsAfterPause(holding)).toBe(1)
  const release = app.launcher.cfd.position.hold()
  // A hold must not add a second request to the one made anyway.
  expect(await loadsAfterPause(holding)).toBe(1)
  release()
})
