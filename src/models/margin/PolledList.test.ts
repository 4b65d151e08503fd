import { Core } from '@/core/Core'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { type OpenApp, openApp } from '@/testing/openApp'

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
afterAll(() => app.end())

it('loads a held list again when the app comes back, until its last holder releases it', () => {
  const connect = jest.spyOn(Core.Req, 'connect')
  const loadsAfterPause = () => {
    app.launcher.close()
    Store.setAppState('background')
    connect.mockClear()
    app.launcher.reStart()
    Store.setAppState('active')
    return connect.mock.calls.filter(([{ url }]) => url === apiPaths.margin.history).length
  }
  const { record } = app.launcher.cfd
  const [releaseChart, releaseSheet] = [record.hold(), record.hold()]
  releaseChart()
  expect(loadsAfterPause()).toBe(1)
  releaseSheet()
  expect(loadsAfterPause()).toBe(0)
})
