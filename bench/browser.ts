import { chromium } from '@playwright/test'
import { Exchange } from '../exchange/Exchange'
import { buildApp } from '../scripts/build.cjs'
import { buildDir } from '../scripts/buildDir.cjs'
import { findChromium } from '../scripts/chromium.cjs'

const slowdown = 4

/** Fifty frames a second. */
export const frameTime = 20

/**
 * The built app in a browser of a phone's size, on an exchange that moves every `pace` milliseconds. A display draws
 * 60 frames a second at most, so every frame seems to take 16.7 ms or more; without one it takes what it costs.
 */
export async function openApp(pace: number, { hasCompiler = true, hasDisplay = true } = {}) {
  buildApp()
  const exchange = await Exchange.start({ pace, app: buildDir })
  const args = [
    ...(hasCompiler ? [] : ['--js-flags=--no-opt --no-maglev --no-sparkplug']),
    ...(hasDisplay ? [] : ['--disable-frame-rate-limit', '--disable-gpu-vsync']),
  ]
  const browser = await chromium.launch({ executablePath: findChromium(), args })
  const openPage = async () => {
    const opened = await browser.newPage({ viewport: { width: 390, height: 844 } })
    // The runner's compiler wraps functions in a helper that the page lacks.
    await opened.addInitScript({ content: 'globalThis.__name = (given) => given' })
    return opened
  }
  const page = await openPage()
  return {
    page,
    /** A further page, with nothing of the app. */
    openPage,
    exchange,
    url: exchange.url,
    /** Call it before the app is opened: it then starts with the trader signed in. */
    async signIn() {
      const { users, url } = exchange
      const [trader, session] = [users.all[0]!, users.session(undefined)]
      users.signIn(session, trader)
      await page.context().addCookies([{ name: 'YVSESSION', value: session.id, url }])
      await page.addInitScript((token) => {
        localStorage.setItem('_user_status', 'true')
        localStorage.setItem('_user_token', token)
      }, trader.token)
      return trader
    },
    /** Makes the processor as slow as a cheap phone's. */
    async slowDown(one = page) {
      const devtools = await page.context().newCDPSession(one)
      await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
    },
    async close() {
      await browser.close()
      await exchange.stop()
    },
  }
}

export type App = Awaited<ReturnType<typeof openApp>>

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!

/** The median of several measurements. */
export async function middle(measure: () => Promise<number>, rounds = 5) {
  const times: number[] = []
  for (let round = 0; round < rounds; round += 1) times.push(await measure())
  return median(times)
}
