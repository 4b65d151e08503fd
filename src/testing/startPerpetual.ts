import { when } from 'mobx'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import { Quote } from '@/core/sockets/Quote'
import { endApp, startApp } from './startApp'

/** The app with its perpetual engine running and a perpetual page in front. Once a file: the global store keeps the products. */
export async function startPerpetual(
  prepare: (app: Awaited<ReturnType<typeof startApp>>) => unknown = () => {},
) {
  const app = await startApp()
  await app.launcher.app.updateCurrency()
  Storage.setCurrentPage('perpetualPage')
  const { perpetual } = app.launcher
  const common = await perpetual.req.connect<InitialConfig>({ url: apiPaths.common.initial })
  const url = common.quoteDomainList[1]!
  const quotes = new Quote({ key: 'swap', url })
  const messager = new PerpetualMessager({ key: 'messager', url })
  /** What the user was told: plain texts, and those with an icon. */
  const toasts: string[] = []
  const t = (key: string, values?: object) => key + (values ? JSON.stringify(values) : '')
  const start = () =>
    perpetual.start(
      common,
      quotes,
      messager,
      (text) => toasts.push(text),
      (text) => toasts.push(`✓ ${text}`),
      t,
    )
  await prepare(app)
  await start()
  await when(() => Store.perpetual)
  const end = async () => {
    quotes.end()
    messager.end()
    await endApp(app)
  }
  return { ...app, perpetual, toasts, start, end }
}
