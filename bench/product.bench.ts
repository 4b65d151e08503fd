/*
 * Looks for things that product pages leave behind, and times their scrolling. The first part
 * opens and leaves margin, spot and perpetual pages in turn, and compares heap, running timers and
 * the exchange's subscriptions after 10 visits with those after 100. The second part opens a fresh
 * app, slows it down and scrolls a perpetual page with its chart and book. The parts run one after
 * the other, so neither disturbs the other's figures.
 */
import type { Page } from '@playwright/test'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

/** Counts the timers that are running in the page. */
const countTimers = `{
  const running = (globalThis.runningTimers = new Set())
  for (const kind of ['Timeout', 'Interval']) {
    const [set, clear] = [globalThis['set' + kind], globalThis['clear' + kind]]
    globalThis['set' + kind] = (work, ...rest) => {
      const id = set((...given) => (kind === 'Timeout' && running.delete(id), work(...given)), ...rest)
      running.add(id)
      return id
    }
    globalThis['clear' + kind] = (id) => (running.delete(id), clear(id))
  }
}`

const kinds = ['Margin', 'Spot', 'Perpetual']

async function openProduct(page: Page, kind: string) {
  await page.getByRole('tab', { name: kind, exact: true }).first().click()
  // Only the margin list has to be switched to its crypto products before the pair can be found.
  if (kind === 'Margin') await page.getByRole('tab', { name: 'Crypto' }).click()
  await page
    .getByRole('button', { name: /^BTC\/USDT [\d,]/ })
    .first()
    .click()
  // The chart loads in a frame of its own. Waiting for it makes each visit a complete one, rather
  // than one left while the chart is still loading.
  await page.frameLocator('iframe[title="Price chart"]').locator('body[data-state="ready"]').waitFor()
}

const leave = (page: Page) => page.getByRole('button', { name: 'Back', exact: true }).click()

/** The time of a frame while the page scrolls from the chart to the end of the book and back. */
const scroll = (page: Page) =>
  page.getByTestId('product-page').evaluate(async (list) => {
    const frames = 180
    const start = performance.now()
    for (let frame = 0; frame < frames; frame += 1) {
      // Half a sine wave: frame 0 is at the top, frame 90 at the end, and frame 179 almost at the
      // top again.
      list.scrollTop = (list.scrollHeight - list.clientHeight) * Math.sin((Math.PI * frame) / frames)
      await new Promise(requestAnimationFrame)
    }
    return (performance.now() - start) / frames
  })

/** Without a compiler, as on a phone: the browser's machine code counts as heap and grows with use alone. */
async function measureMemory() {
  const { page, url, exchange, close } = await openApp(100, { hasCompiler: false })
  const devtools = await page.context().newCDPSession(page)
  // Has to be registered before the page is loaded, or timers set by its first scripts would not
  // be counted.
  await page.addInitScript({ content: countTimers })
  await page.goto(url)
  await page.getByRole('tab', { name: 'Market' }).click()

  // Kept outside the function, so the call with 100 continues after the first 10 and adds 90
  // visits.
  let visits = 0
  async function visitUntil(count: number) {
    for (; visits < count; visits += 1) {
      // The kinds take turns: visit 0 is margin, 1 spot, 2 perpetual, 3 margin again.
      await openProduct(page, kinds[visits % kinds.length]!)
      await leave(page)
    }
    await page.waitForTimeout(3000)
    // Short timers come and go, so the lowest count seen is the number of lasting ones.
    let timers = Infinity
    for (let look = 0; look < 20; look += 1) {
      timers = Math.min(timers, await page.evaluate<number>('runningTimers.size'))
      await page.waitForTimeout(100)
    }
    // Garbage is collected before reading, so that the size covers what is still referenced.
    for (let time = 0; time < 3; time += 1) await devtools.send('HeapProfiler.collectGarbage')
    const { usedSize } = await devtools.send('Runtime.getHeapUsage')
    // Counted on the side of the exchange, which shows whether pages that were left have also
    // unsubscribed.
    const subscriptions = [
      ...exchange.quotes.subscriptions.flatMap(({ rows, charts }) => [...rows, ...charts]),
      ...exchange.messages.subscriptions.flatMap(({ symbols }) => symbols),
    ]
    return { heap: usedSize, timers, subscriptions: subscriptions.length }
  }
  // The elements are evaluated from left to right, so the early state is complete before the later
  // visits begin.
  const [early, late] = [await visitUntil(10), await visitUntil(100)]
  figure(
    'the heap after 100 product pages, to that after 10, without a compiler',
    late.heap / early.heap,
    1.1,
  )
  figure('timers after 100 product pages, less those after 10', late.timers - early.timers, 0)
  figure(
    'subscriptions after 100 product pages, less those after 10',
    late.subscriptions - early.subscriptions,
    0,
  )
  await close()
}

async function measureScrolling() {
  const { page, url, slowDown, close } = await openApp(100)
  await page.goto(url)
  await page.getByRole('tab', { name: 'Market' }).click()
  await openProduct(page, 'Perpetual')
  // The twentieth bid shows that the book is filled, so the page has its full length before
  // scrolling starts.
  await page
    .getByRole('button', { name: /^Bid \d/ })
    .nth(19)
    .waitFor()
  await slowDown()
  const frame = await middle(() => scroll(page))
  figure('a frame of scrolling the perpetual page with chart and book, to 50 a second', frame / frameTime, 1)
  await close()
}

measureMemory().then(measureScrolling)
