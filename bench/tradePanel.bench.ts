/*
 * Opens the order sheet repeatedly in a slowed-down browser and takes two figures: the time from
 * the click on Buy to the first drawn frame of the sheet, and the average frame while it slides
 * in. The measuring code runs inside the page, so the travel time of test commands is not
 * included. Each opening ends with the sheet closed, which the next one relies on.
 */
import type { Page } from '@playwright/test'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

const longestStart = 150
const slideTime = 400

type Opening = { start: number; frame: number }

/** Presses Buy: the milliseconds until the sheet's first frame, and those of an average frame of its slide. */
async function openSheet(page: Page): Promise<Opening> {
  // Not awaited yet: the promise resolves only after a click, so waiting here, before the click
  // below, would never end.
  const measured = page.evaluate(
    (duration) =>
      new Promise<Opening>((resolve) => {
        const nextFrame = () => new Promise(requestAnimationFrame)
        const measure = async ({ timeStamp }: Event) => {
          do await nextFrame()
          while (!document.querySelector('[data-testid=trade-sheet]'))
          // The task after a frame's callbacks comes when the frame has been drawn.
          await new Promise((done) => setTimeout(done))
          const drawn = performance.now()
          let frames = 0
          // Counts frames until 400 milliseconds have passed. With 20 frames in 410 milliseconds,
          // the average is 20.5.
          for (; performance.now() - drawn < duration; frames += 1) await nextFrame()
          // The event's time stamp and performance.now share one clock, so their difference is the
          // delay since the click.
          resolve({ start: drawn - timeStamp, frame: (performance.now() - drawn) / frames })
        }
        // Capturing on the document runs this before handlers on the button itself, and once
        // removes it, so the click on Close is not measured.
        document.addEventListener('click', measure, { once: true, capture: true })
      }),
    slideTime,
  )
  await page.getByRole('button', { name: 'Buy', exact: true }).click()
  const opening = await measured
  await closeSheet(page)
  return opening
}

async function closeSheet(page: Page) {
  const sheet = page.getByTestId('trade-sheet')
  await sheet.getByRole('button', { name: 'Close', exact: true }).click()
  await sheet.waitFor({ state: 'detached' })
  await page.waitForTimeout(300)
}

async function main() {
  const { page, url, slowDown, close } = await openApp(100)
  try {
    await page.goto(url)
    await page.getByRole('tab', { name: 'Market' }).waitFor()
    await page.waitForTimeout(3000)
    await page.getByRole('tab', { name: 'Trade', exact: true }).click()
    // The Trade tab brings up the sheet as well, so it has to be closed before the first measured
    // opening.
    await closeSheet(page)
    await slowDown()
    const start = await middle(async () => (await openSheet(page)).start)
    const frame = await middle(async () => (await openSheet(page)).frame)
    figure('from Buy to the order sheet, to 150 ms', start / longestStart, 1)
    figure('a frame of the sliding order sheet, to a fiftieth of a second', frame / frameTime, 1)
  } finally {
    // Runs after a failure too, so browser and servers do not stay behind.
    await close()
  }
}

main()
