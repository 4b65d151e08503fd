import type { Page } from '@playwright/test'
import { listMorePairs } from '../exchange/market/products'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'

const startTime = 1000

/** Milliseconds from the address to the first price. */
async function open(page: Page, url: string) {
  await page.goto(url)
  const seen = await page.waitForFunction(
    "[...document.querySelectorAll('button')].some((row) => /USDT[\\d,.]+\\s/.test(row.textContent)) && performance.now()",
  )
  return Number(await seen.jsonValue())
}

/** The mean time of the frames in which the list moves. */
async function scroll(page: Page, way: number) {
  const notes = await page.evaluateHandle(() => {
    const isLong = (box: Element) => box.scrollHeight > box.clientHeight && box.clientHeight > 400
    const list = [...document.querySelectorAll('div')].filter(isLong).at(-1)!
    const places: [time: number, place: number][] = []
    const note = (time: number) => {
      if (list.scrollTop !== places.at(-1)?.[1]) places.push([time, list.scrollTop])
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
    return places
  })
  const devtools = await page.context().newCDPSession(page)
  const gesture = { x: 200, y: 500, yDistance: way, speed: 1200, gestureSourceType: 'mouse' as const }
  await devtools.send('Input.synthesizeScrollGesture', gesture)
  const places = (await notes.jsonValue()).slice(1)
  if (places.length < 10) throw new Error(`Only ${places.length} moves were seen`)
  return (places.at(-1)![0] - places[0]![0]) / (places.length - 1)
}

async function main() {
  listMorePairs(590)
  const { page, url, slowDown, close } = await openApp(100)
  await open(page, url)
  const start = await middle(() => open(page, url))
  figure('from the address to the first live price, to a second', start / startTime, 1)

  await page.getByRole('tab', { name: 'Market' }).click()
  await page.getByRole('tab', { name: 'Spot', exact: true }).click()
  await page.waitForTimeout(3000)
  await slowDown()
  let way = 3000
  const frame = await middle(() => {
    way = -way
    return scroll(page, way)
  })
  figure('a frame of a scrolling list of 600 live rows, to a fiftieth of a second', frame / frameTime, 1)
  await close()
}

main()
