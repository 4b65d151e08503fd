/*
 * Checks the info tabs' lines against the real catalogues in English. The terms are made up in the
 * tests, while names, hours and notes come from the loaded texts. Lines are flattened to strings
 * first, so that an expectation reads like the screen.
 */
import i18next from 'i18next'
import { initI18n } from '@/core/language/initI18n'
import { type CatalogueName, loadCatalogue, readCatalogue } from '@/i18n/catalogue'
import type { InfoLine } from './InfoLine'
import { marginInfo } from './marginInfo'
import { perpetualInfo } from './perpetualInfo'

beforeAll(() => initI18n('en-US'))

/**
 * The catalogue must be loaded before it is read, so each test awaits this first.
 */
async function textsOf(name: CatalogueName) {
  await loadCatalogue(name, i18next)
  return { t: i18next.t, ...readCatalogue(name, i18next) }
}
/**
 * The first two fields make the string, which drops the copy flag. A heading or paragraph has one
 * field and stays as it is, and a row without a title begins with a colon.
 */
const written = (lines: InfoLine[]) => lines.map((line) => Object.values(line).slice(0, 2).join(': '))

it('works out the terms of a contract in decimals', async () => {
  const deal = {
    code: 'BTC-USDT',
    contractFactor: '0.001',
    minDelegateNum: 1,
    maxDelegateNum: 100000,
    maxUserVolume: 50000,
    feeRateMaker: 0.0007,
  }
  // One contract is 0.001 coins, so the minimum is 0.001. The maximum is the smaller of 100000 and
  // 50000 contracts, which makes 50 coins. The deal has no taker rate, and that reads as 0%.
  expect(written(perpetualInfo(deal, await textsOf('perpetualInfo')))).toEqual(
    expect.arrayContaining([
      'Minimum order amount: 0.001',
      'Max quantity per order: 50',
      'Trading fee: Maker: Order amt * Open price * 0.07%',
      ': Taker: Order amt * Open price * 0%',
      'Issue amount: 21,000,000',
      'Website: https://bitcoin.org',
    ]),
  )
})

describe('a margin product', () => {
  const terms = {
    config: {},
    marginMin: 1000,
    marginMax: 100000,
    leverMin: 5,
    leverMax: 50,
    chargeRate: 0.001,
  }
  // Terms are the same for every code, so differences between the lines come from the code and
  // from isCoin.
  const linesOf = async (code: string, isCoin: boolean) =>
    written(marginInfo({ ...terms, code }, isCoin, await textsOf('productInfo')))

  it('that is a future has the hours and the overnight note of its letters, and no facts of a coin', async () => {
    const { text } = await textsOf('productInfo')
    const lines = await linesOf('NQ2309', false)
    // If this text were empty, the stringContaining check below would match any string and prove
    // nothing.
    expect(text('NQ.clearTime')).not.toBe('')
    // The name is skipped. The trading fee is half the charge rate, 0.001 / 2 = 0.0005, and the
    // list ends there because a future has neither a deferred fee nor facts.
    expect(lines.slice(1)).toEqual([
      'Min margin(USDT): 1000 USDT',
      'Max margin(USDT): 100,000 USDT',
      `Trading hours: ${text('NQ.tradeTime') || text('NQ.buyTime')}`,
      'Leverage: 5X ~ 50X',
      'Position time: Permanent',
      expect.stringContaining(text('NQ.clearTime')),
      'Fee',
      'Overnight fee: Trading fee * 0.3',
      'Trading fee: Margin * Leverage * 0.0005',
    ])
  })

  it('that is a coin without texts of its own has the general ones', async () => {
    const { text } = await textsOf('productInfo')
    const lines = await linesOf('NEWUSDT', true)
    // Six rows come before the overnight note, from the name to the position time, so it has index
    // 6.
    expect(lines[6]).toBe(text('futureOvernight', { clearTime: text('clearTime') }))
    // The deferred fee comes last when the catalogue adds no sections, and the pattern demands
    // some text after its title.
    expect(lines.at(-1)).toMatch(/^Deferred Fee charged: \S/)
  })
})

it('tells the facts of a coin for each of its pairs, and those of a pair over them', async () => {
  const { has, text } = await textsOf('spotProductInfo')
  const factsOf = (pair: string) => ['releaseDate', 'description'].map((fact) => text(`${pair}.${fact}`))
  const [, description] = factsOf('UNIUSDT_CC')
  expect(description).toContain('Uniswap')
  // Both pairs share the coin's description, but each has its own release date, so a pair's fact
  // must win over the coin's.
  expect(factsOf('UNIUSDT_CC')).toEqual(['2020/09/16', description])
  expect(factsOf('UNIEUR_CC')).toEqual(['2020/09/17', description])
  expect(has('NOSUCH_CC.description')).toBe(false)
})
