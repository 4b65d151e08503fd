import { Core } from '@/core/Core'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())

/** Sends the app to the background, and counts the loads of a list when it comes back. */
function loadsAfterPause(path: string) {
  const connect = jest.spyOn(Core.Req, 'connect')
  app.launcher.close()
  Store.setAppState('background')
  connect.mockClear()
  app.launcher.reStart()
  Store.setAppState('active')
  return connect.mock.calls.filter(([{ url }]) => url === path).length
}

it('loads a held list again when the app comes back, until its last holder releases it', () => {
  const { record } = app.launcher.cfd
  const [releaseChart, releaseSheet] = [record.hold(), record.hold()]
  releaseChart()
  expect(loadsAfterPause(apiPaths.margin.history)).toBe(1)
  releaseSheet()
  expect(loadsAfterPause(apiPaths.margin.history)).toBe(0)
})

it('loads the positions again when the app comes back, whether or not a screen shows them', () => {
  const { holding } = apiPaths.margin
  expect(loadsAfterPause(holding)).toBe(1)
  const release = app.launcher.cfd.position.hold()
  expect(loadsAfterPause(holding)).toBe(1)
  release()
})
