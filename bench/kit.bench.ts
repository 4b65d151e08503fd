/*
 * Measures how smoothly a sheet slides and a slider follows a finger while the rows behind them
 * keep moving. `watch` starts a recording in the page and returns a function that turns it into a
 * mean frame time. Both gestures start it before the movement, read it afterwards, and then
 * restore the page for the next round.
 */
import type { Page } from '@playwright/test'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

/** Records an element's position in every frame, to get the mean time between two positions. */
async function watch(page: Page, selector: string) {
  const notes = await page.evaluateHandle((wanted) => {
    const places: [time: number, place: number][] = []
    const note = (time: number) => {
      const box = document.querySelector(wanted)?.getBoundingClientRect()
      // Adding x and y makes one number of a movement along either axis. Frames without the
      // element are skipped, so recording can start before the sheet exists.
      if (box) places.push([time, box.x + box.y])
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    return places
  }, selector)
  return async () => {
    const places = await notes.jsonValue()
    const moves = places.filter(([, place], at) => at > 0 && Math.abs(place - places[at - 1]![1]) > 0.5)
    if (moves.length < 10) throw new Error(`Only ${moves.length} moves were seen`)
    // Eleven moves over 200 ms have ten gaps and give 20 ms. A frame in which the element stood
    // still lengthens the gap around it, so stutter raises the mean.
    return (moves.at(-1)![0] - moves[0]![0]) / (moves.length - 1)
  }
}

async function slideSheet(page: Page) {
  // The dialog itself stands still: what it holds slides.
  const frame = await watch(page, '[role=dialog] > *')
  await page.getByRole('button', { name: 'Sheet over rows' }).click()
  await page.waitForTimeout(900)
  const time = await frame()
  // Closes the sheet and waits until it is gone, since the next round must see it slide in afresh.
  await page.getByTestId('sheet-mask').click({ position: { x: 100, y: 100 } })
  await page.getByText('Over rows', { exact: true }).waitFor({ state: 'detached' })
  return time
}

async function dragSlider(page: Page) {
  const { x, y, width } = (await page.getByLabel('Share over rows').boundingBox())!
  await page.mouse.move(x + 4, y + 23)
  await page.mouse.down()
  const frame = await watch(page, '[data-testid=thumb]')
  // A finger that moves in every frame; from outside the page it would reach it less often.
  await page.evaluate(
    ([from, to, clientY]) =>
      new Promise<void>((resolve) => {
        const start = performance.now()
        const thumb = document.querySelector('[data-testid=thumb]')!
        const move = () => {
          // The place follows the clock, not the number of frames: a slow page makes bigger steps,
          // but the drag still takes one second.
          const share = (performance.now() - start) / 1000
          if (share >= 1) return resolve()
          const place = { clientX: from! + share * (to! - from!), clientY, buttons: 1 }
          thumb.dispatchEvent(
            new PointerEvent('pointermove', { ...place, pointerId: 1, pointerType: 'mouse', bubbles: true }),
          )
          requestAnimationFrame(move)
        }
        requestAnimationFrame(move)
      }),
    [x + 4, x + width, y + 23],
  )
  const time = await frame()
  await page.mouse.up()
  // Presses where the drag began, so that the next round has the whole width before it again.
  await page.mouse.click(x + 4, y + 23)
  await page.waitForTimeout(300)
  return time
}

async function main() {
  const { page, url, slowDown, close } = await openApp(200)
  await page.goto(`${url}/?kit`)
  await page.getByRole('radio', { name: 'Rows' }).click()
  await page.getByRole('button', { name: 'Move rows' }).click()
  await slowDown()
  const sheet = await middle(() => slideSheet(page))
  figure('a frame of a sliding sheet over live rows, to a fiftieth of a second', sheet / frameTime, 1)
  const slider = await middle(() => dragSlider(page))
  figure('a frame of a dragged slider over live rows, to a fiftieth of a second', slider / frameTime, 1)
  await close()
}

main()
