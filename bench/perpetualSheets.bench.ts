import type { Page } from '@playwright/test'
import BigNumber from 'bignumber.js'
import { CROSS, Holding, ISOLATED } from '../exchange/desks/perpetual/Holding'
import type { Exchange } from '../exchange/Exchange'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'
import { scrollCards, signInTrader, typeDigit } from './tradeSheets'

const longestKeystroke = 50
const positionCount = 50

/** Signs the trader in with so many open positions, of both margin types. */
async function prepareTrader(page: Page, exchange: Exchange) {
  const { perpetual } = exchange
  const user = await signInTrader(page, exchange)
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
    const keystroke = await middle(() => typeDigit(page, '2', 'Cost (USDT)'), 9)
    figure('from a typed digit to its cost in the perpetual form, to 50 ms', keystroke / longestKeystroke, 1)

    await sheet.getByRole('button', { name: 'Position' }).click()
    await sheet.getByTestId('trade-card').first().waitFor()
    await page.waitForTimeout(3000)
    let way = 3000
    const frame = await middle(() => {
      way = -way
      return scrollCards(page, way)
    })
    figure('a frame of 50 scrolling perpetual positions, to a fiftieth of a second', frame / frameTime, 1)
  } finally {
    await close()
  }
}

main()
