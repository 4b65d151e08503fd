import { placeMarginTrade } from '../exchange/desks/placeMarginTrade'
import { frameTime, middle, openApp } from './browser'
import { figure } from './figure'
import { scrollCards, signInTrader, typeDigit } from './tradeSheets'

const longestKeystroke = 50
const positionCount = 50
const codes = ['BTCUSDT', 'ETHUSDT', 'SOLUSDT', 'XRPUSDT', 'LTCUSDT']

async function main() {
  const { page, exchange, url, slowDown, close } = await openApp(100)
  try {
    const user = await signInTrader(page, exchange)
    for (let place = 0; place < positionCount; place += 1) {
      placeMarginTrade(exchange, user, codes[place % codes.length]!, { margin: 20, isCross: place % 3 === 0 })
    }
    await page.goto(url)
    await page.waitForFunction(
      "'journeyDoor' in window && journeyDoor.isStarted() && journeyDoor.isSignedIn()",
    )
    await page.evaluate("journeyDoor.navigate('productPage', { chart: 'ETHUSDT' })")
    await page.getByRole('button', { name: 'Buy', exact: true }).click()
    const sheet = page.getByTestId('trade-sheet')
    await sheet.getByRole('textbox', { name: 'Margin' }).click()
    await page.waitForTimeout(3000)
    await slowDown()
    const keystroke = await middle(() => typeDigit(page, '2', 'Amount (ETH)'), 9)
    figure('from a typed digit to its amount in the margin form, to 50 ms', keystroke / longestKeystroke, 1)

    await sheet.getByRole('button', { name: 'Position' }).click()
    await sheet.getByTestId('trade-card').first().waitFor()
    await page.waitForTimeout(3000)
    let way = 3000
    const frame = await middle(() => {
      way = -way
      return scrollCards(page, way)
    })
    figure('a frame of 50 scrolling margin positions, to a fiftieth of a second', frame / frameTime, 1)
  } finally {
    await close()
  }
}

main()
