import type { Locator } from '@playwright/test'

/** Taps like a finger: twice in one place, whatever has come up there meanwhile. */
export async function doubleTap(target: Locator, gap = 200) {
  const { x, y, width, height } = (await target.boundingBox())!
  const { mouse } = target.page()
  for (const wait of [0, gap]) {
    await target.page().waitForTimeout(wait)
    await mouse.click(x + width / 2, y + height / 2)
  }
}
