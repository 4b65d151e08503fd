import type { Page } from '@playwright/test'
import type { Exchange } from '../exchange/Exchange'

/** Call it before the app is opened. */
export async function signInTrader(page: Page, { users, url }: Exchange) {
  const user = users.all[0]!
  const session = users.session(undefined)
  users.signIn(session, user)
  await page.context().addCookies([
    { name: 'YVSESSION', value: session.id, url, httpOnly: true },
    { name: 'TOKEN', value: user.token, url },
  ])
  await page.addInitScript(
    `localStorage.setItem('_user_status', 'true'); localStorage.setItem('_user_token', '${user.token}')`,
  )
  return user
}

/** Milliseconds from a key to the frame that shows its digit and the new figure of the row with that label. */
export async function typeDigit(page: Page, key: string, label: string) {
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
  await page.waitForTimeout(300)
  return time
}

/** The mean time of the frames in which the list moves. */
export async function scrollCards(page: Page, way: number) {
  const notes = await page.evaluateHandle(() => {
    let list = document.querySelector('[data-testid=trade-card]')!
    while (list.scrollHeight < list.clientHeight + 1000) list = list.parentElement!
    const places: [time: number, place: number][] = []
    const note = (time: number) => {
      if (list.scrollTop !== places.at(-1)?.[1]) places.push([time, list.scrollTop])
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    return places
  })
  const devtools = await page.context().newCDPSession(page)
  const gesture = { x: 200, y: 700, yDistance: way, speed: 1200, gestureSourceType: 'mouse' as const }
  await devtools.send('Input.synthesizeScrollGesture', gesture)
  const places = (await notes.jsonValue()).slice(1)
  if (places.length < 10) throw new Error(`Only ${places.length} moves were seen`)
  return (places.at(-1)![0] - places[0]![0]) / (places.length - 1)
}
