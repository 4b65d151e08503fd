/*
 * Starts the perpetual part twice at once on the same sockets and checks that both starts end with
 * the same contracts and a single group in the store.
 */
import { Core } from '@/core/Core'
import { initialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import { Quote } from '@/core/sockets/Quote'
import { soon } from '@/testing/soon'
import { endApp, startApp } from '@/testing/startApp'

it('lets a second start wait for the contracts of the first', async () => {
  const app = await startApp()
  const { perpetual } = app.launcher
  const common = await Core.Req.connect({ url: apiPaths.common.initial, answer: initialConfig })
  const url = common.quoteDomainList[1]!
  const [quotes, messager] = [
    new Quote({ key: 'swap', url }),
    new PerpetualMessager({ key: 'messager', url }),
  ]
  // The count is read the moment a start resolves. A second start that returned early, without
  // waiting for the first one's contracts, would give 0 here.
  const contractsAfterStart = () =>
    perpetual.start(common, quotes, messager).then(() => perpetual.forChart.length)
  const [first, second] = await Promise.all([contractsAfterStart(), contractsAfterStart()])
  await soon(() => Store.perpetual)
  quotes.end()
  messager.end()
  await endApp(app)
  expect(first).toBeGreaterThan(0)
  expect([second, Store.perpetualGroup.length]).toEqual([first, 1])
})
