import type { Page } from '@playwright/test'

/** Milliseconds from the press of a tab until the screen that shows `mark` has been painted. */
export async function switchTo(page: Page, tab: string, mark: string) {
  const painted = page.evaluate(
    (text) =>
      new Promise<number>((resolve) => {
        // The covered screen may have such a button too. To ask for its place would make the browser lay it out.
        const isShown = () =>
          [...document.querySelectorAll('[role=tab], [role=button], button')].some(
            (part) =>
              part.textContent === text &&
              !part.closest('[aria-hidden=true]') &&
              part.getClientRects().length,
          )
        document.addEventListener(
          'click',
          ({ timeStamp }) => {
            const look = () => {
              if (!isShown()) return requestAnimationFrame(look)
              // The task after a frame's callbacks comes when the frame has been drawn.
              return setTimeout(() => resolve(performance.now() - timeStamp))
            }
            requestAnimationFrame(look)
          },
          { once: true, capture: true },
        )
      }),
    mark,
  )
  await page.getByRole('tab', { name: tab, exact: true }).click()
  const time = await painted
  await page.waitForTimeout(600)
  return time
}

/** Scrolls the list at window position `y`, and returns the mean time of the frames in which it moves. */
export async function scroll(page: Page, distance: number, y = 500) {
  const x = 200
  const watch = await page.evaluateHandle(
    ({ x, y }) => {
      const scrolls = (box: Element) =>
        box.scrollHeight > box.clientHeight && getComputedStyle(box).overflowY === 'auto'
      let list = document.elementFromPoint(x, y)!
      while (!scrolls(list)) list = list.parentElement!
      const places: [time: number, place: number][] = []
      const note = (time: number) => {
        if (list.scrollTop !== places.at(-1)?.[1]) places.push([time, list.scrollTop])
        frame = requestAnimationFrame(note)
      }
      let frame = requestAnimationFrame(note)
      return {
        end() {
          cancelAnimationFrame(frame)
          return places
        },
      }
    },
    { x, y },
  )
  const devtools = await page.context().newCDPSession(page)
  const gesture = { x, y, yDistance: distance, speed: 1200, gestureSourceType: 'mouse' as const }
  await devtools.send('Input.synthesizeScrollGesture', gesture)
  const places = (await watch.evaluate(({ end }) => end())).slice(1)
  if (places.length < 10) throw new Error(`Only ${places.length} moves were seen`)
  return (places.at(-1)![0] - places[0]![0]) / (places.length - 1)
}
