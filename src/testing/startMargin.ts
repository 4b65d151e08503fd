import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { startApp } from './startApp'

/** The app with its two margin engines running, a product page in front. Once a file: the global store keeps the products. */
export async function startMargin() {
  const app = await startApp()
  await app.launcher.app.updateCurrency()
  Storage.setCurrentPage('productPage')
  const { cfd, demo } = app.launcher
  const common = await cfd.req.connect<InitialConfig>({ url: apiPaths.common.initial })
  const hosts = common.quoteDomainList[0]!
  const [quotes, demoQuotes] = [hosts, hosts].map((url) => new Quote({ key: 'qts', url }))
  for (const channel of [quotes, demoQuotes]) background.keep(() => channel?.end())
  await cfd.start(hosts, common, quotes!)
  await demo.cfd.start(hosts, common, demoQuotes!)
  return { ...app, cfd, demo: demo.cfd, common, hosts, quotes: quotes! }
}
