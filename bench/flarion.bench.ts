import type { Page } from '@playwright/test'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

const pace = 250
const watchTime = 3000

/** The game page, with the ticks and rounds that it would have gathered in the given minutes. */
async function openGame(minutes: number) {
  const app = await openApp(pace)
  const { page, exchange } = app
  exchange.binary.replay(minutes)
  await page.route(/each-issue-betting.*rows=100\b/, (route) =>
    route.continue({ url: route.request().url().replace('rows=100', 'rows=1000') }),
  )
  await page.goto(app.url)
  await page.getByRole('tab', { name: 'Market' }).waitFor()
  await page.waitForTimeout(3000)
  await page.getByRole('button', { name: 'Flarion', exact: true }).first().click()
  await page.getByTestId('price-line').waitFor()
  await page.waitForTimeout(3000)
  await app.slowDown()
  return app
}

/** The milliseconds of work that the page spends on one move of the market. */
async function tickCost(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable')
  const workTime = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value
  }
  return middle(async () => {
    const before = await workTime()
    await page.waitForTimeout(watchTime)
    return ((await workTime()) - before) / (watchTime / pace)
  })
}

/** The time of an average frame while the line runs. */
const runningFrame = (page: Page) =>
  page.evaluate(async (duration) => {
    const start = performance.now()
    let frames = 0
    for (; performance.now() - start < duration; frames += 1) await new Promise(requestAnimationFrame)
    return (performance.now() - start) / frames
  }, watchTime)

/** The same while a finger drags the line to and fro. */
async function draggedFrame(page: Page) {
  const lineEnd = () => page.getByTestId('price-line').evaluate((line) => line.getBoundingClientRect().right)
  const dragTo = (x: number) => page.mouse.move(x, 250, { steps: 20 })
  await page.mouse.move(240, 250)
  await page.mouse.down()
  // Reading the line costs the page time, so it is done before the frames are counted.
  await dragTo(120)
  const left = await lineEnd()
  await dragTo(240)
  if ((await lineEnd()) - left < 40) throw new Error('The line did not move')

  let isMeasuring = true
  const measured = runningFrame(page).finally(() => {
    isMeasuring = false
  })
  while (isMeasuring) for (const x of [120, 240]) await dragTo(x)
  await page.mouse.up()
  return measured
}

async function main() {
  // The window shows two minutes, so the first measured minute needs those two before it.
  const early = await openGame(3)
  const earlyCost = await tickCost(early.page).finally(early.close)
  const { page, close } = await openGame(60)
  try {
    figure(
      'a tick after an hour of rounds, to one in the first minute',
      (await tickCost(page)) / earlyCost,
      2,
    )
    const running = await middle(() => runningFrame(page), 3)
    figure('a frame of the running line, to a fiftieth of a second', running / frameTime, 1)
    const dragged = await middle(() => draggedFrame(page), 3)
    figure('a frame of the dragged line, to a fiftieth of a second', dragged / frameTime, 1)
  } finally {
    await close()
  }
}

main()
