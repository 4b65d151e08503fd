import type { Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'
import { scroll } from './gestures'

const longestKeystroke = 50
const positionCount = 50
/** A y position in the window that is inside the list of positions. */
const listY = 700

type Sheets = {
  kind: 'margin' | 'perpetual'
  route: string
  chart: string
  /** The field to type into, its text before the digit, and the row that is calculated from it. */
  form: { field: string; typed: string; result: string }
  openPositions(exchange: Exchange, user: Exchange['users']['all'][number], count: number): void
}

/** Milliseconds from a key to the frame that shows its digit and the new figure of the row with that label. */
async function typeDigit(page: Page, key: string, label: string) {
  const measured = await page.evaluateHandle(
    (name) => ({
      time: new Promise<number>((resolve) => {
        const shown = () => document.querySelector(`[aria-label="${name}"]`)?.textContent
        const measure = async ({ timeStamp }: Event) => {
          const before = shown()
          do await new Promise(requestAnimationFrame)
          while (shown() === before)
          // The task after a frame's callbacks comes when the frame has been drawn.
          setTimeout(() => resolve(performance.now() - timeStamp))
        }
        document.addEventListener('keydown', measure, { once: true, capture: true })
      }),
    }),
    label,
  )
  await page.keyboard.press(key)
  const time = await measured.evaluate((held) => held.time)
  await page.keyboard.press('Backspace')
  // Uneven pauses, or the keys could fall into step with the prices.
  await page.waitForTimeout(250 + Math.random() * 100)
  return time
}

/** Prints the figures of one kind of product: a digit typed into its order form, and its positions scrolling. */
export async function benchTradeSheets({ kind, route, chart, form, openPositions }: Sheets) {
  const { page, exchange, url, signIn, slowDown, close } = await openApp(100, { hasDisplay: false })
  try {
    openPositions(exchange, await signIn(), positionCount)
    await page.goto(url)
    await page.waitForFunction(
      "'journeyDoor' in window && journeyDoor.isStarted() && journeyDoor.isSignedIn()",
    )
    await page.evaluate(`journeyDoor.navigate('${route}', { chart: '${chart}' })`)
    await page.getByRole('button', { name: 'Buy', exact: true }).click()
    const sheet = page.getByTestId('trade-sheet')
    await sheet.getByRole('textbox', { name: form.field }).click()
    await page.waitForTimeout(3000)
    await page.keyboard.type(form.typed)
    await slowDown()
    const keystroke = await middle(() => typeDigit(page, '2', form.result), 9)
    figure(
      `from a typed digit to "${form.result}" in the ${kind} form, to 50 ms`,
      keystroke / longestKeystroke,
      1,
    )

    await sheet.getByRole('button', { name: 'Position' }).click()
    await sheet.getByTestId('trade-card').first().waitFor()
    await page.waitForTimeout(3000)
    let distance = 3000
    const frame = await middle(() => {
      distance = -distance
      return scroll(page, distance, listY)
    })
    figure(`a frame of 50 scrolling ${kind} positions, to a fiftieth of a second`, frame / frameTime, 1)
  } finally {
    await close()
  }
}
