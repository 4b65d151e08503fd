import type { Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import { CROSS, Holding, ISOLATED } from '../exchange/desks/perpetual/Holding'
import type { Exchange } from '../exchange/Exchange'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

const longestKeystroke = 50
const positionCount = 50

/** Signs the trader in with so many open positions, of both margin types. */
async function prepareTrader(page: Page, { users, perpetual, url }: Exchange) {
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
  const account = perpetual.account(user)
  const contracts = [...perpetual.contracts.values()]
  account.isAccepted = true
  account.holdings = Array.from({ length: positionCount }, (_, place) => {
    const contract = contracts[place % contracts.length]!
    const holding = new Holding(`${place + 1}`, contract, 1, place % 3 ? ISOLATED : CROSS, 5, Date.now())
    holding.add(new BigNumber(3), contract.last, Date.now())
    return holding
  })
}

/** Milliseconds from a key to the frame that shows its digit and what the order then costs. */
async function typeDigit(page: Page, key: string) {
  const measured = await page.evaluateHandle(() => ({
    time: new Promise<number>((resolve) => {
      const cost = () => document.querySelector('[aria-label="Cost (USDT)"]')?.textContent
      const measure = async ({ timeStamp }: Event) => {
        const before = cost()
        do await new Promise(requestAnimationFrame)
        while (cost() === before)
        // The task after a frame's callbacks comes when the frame has been drawn.
        setTimeout(() => resolve(performance.now() - timeStamp))
      }
      document.addEventListener('keydown', measure, { once: true, capture: true })
    }),
  }))
  await page.keyboard.press(key)
  const time = await measured.evaluate((held) => held.time)
  await page.keyboard.press('Backspace')
  await page.waitForTimeout(300)
  return time
}

/** The mean time of the frames in which the list moves. */
async function scroll(page: Page, way: number) {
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

async function main() {
  const { page, exchange, url, slowDown, close } = await openApp(100)
  try {
    await prepareTrader(page, exchange)
    await page.goto(url)
    await page.waitForFunction(
      "'journeyDoor' in window && journeyDoor.isStarted() && journeyDoor.isSignedIn()",
    )
    await page.evaluate("journeyDoor.navigate('perpetualPage', { chart: 'BTC-USDT' })")
    await page.getByRole('button', { name: 'Buy', exact: true }).click()
    const sheet = page.getByTestId('trade-sheet')
    await sheet.getByRole('textbox', { name: 'Amount' }).click()
    await page.waitForTimeout(3000)
    await page.keyboard.type('0.')
    await slowDown()
    const keystroke = await middle(() => typeDigit(page, '2'), 9)
    figure('from a typed digit to its cost in the perpetual form, to 50 ms', keystroke / longestKeystroke, 1)

    await sheet.getByRole('button', { name: 'Position' }).click()
    await sheet.getByTestId('trade-card').first().waitFor()
    await page.waitForTimeout(3000)
    let way = 3000
    const frame = await middle(() => {
      way = -way
      return scroll(page, way)
    })
    figure('a frame of 50 scrolling perpetual positions, to a fiftieth of a second', frame / frameTime, 1)
  } finally {
    await close()
  }
}

main()
