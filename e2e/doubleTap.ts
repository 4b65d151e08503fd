import { expect, type Locator, type Page } from '@playwright/test'

/** How long a finger stays down, in milliseconds. */
const touchTime = 70

type Place = { x: number; y: number }

export async function placeOf(target: Locator): Promise<Place> {
  const { x, y, width, height } = (await target.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/**
 * A finger by the page's own clock, since a busy machine draws late. The clock also stands still while an answer is under way:
 * the exchange counts as a fast one, but for the answer from a `slow` path. Install the clock before the page is opened.
 */
export async function fingerOn(page: Page, slow?: string) {
  const underWay = new Set<unknown>()
  page.on('request', (request) => (slow && request.url().includes(slow) ? undefined : underWay.add(request)))
  page.on('requestfinished', (request) => underWay.delete(request))
  page.on('requestfailed', (request) => underWay.delete(request))
  await page.clock.pauseAt(await page.evaluate('Date.now() + 5000'))
  const wait = async (time: number) => {
    for (let left = time; left > 0; left -= 50) {
      await expect.poll(() => underWay.size, { intervals: [10] }).toBe(0)
      await page.clock.runFor(Math.min(left, 50))
    }
  }
  const press = async ({ x, y }: Place) => {
    await page.mouse.move(x, y)
    await page.mouse.down()
    await wait(touchTime)
    await page.mouse.up()
  }
  return {
    wait,
    /** The next tap comes half a second after this one. */
    async tap(target: Locator | Place) {
      await press('x' in target ? target : await placeOf(target))
      await wait(500 - touchTime)
    },
    /** Taps twice in one place, whatever has come up there meanwhile. */
    async doubleTap(target: Locator, gap: number) {
      const place = await placeOf(target)
      await press(place)
      await wait(gap - touchTime)
      await press(place)
    },
  }
}

/** A double tap in a page whose clock is installed, and runs again afterwards. */
export async function doubleTap(target: Locator, gap = 200) {
  const page = target.page()
  const finger = await fingerOn(page)
  await finger.doubleTap(target, gap)
  await page.clock.resume()
}
