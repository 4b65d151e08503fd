import { editTpsl, getInitValue, type TpslTerms } from './tpslValue'
import { BASE } from './triggerPrice'

const digits = { price: 2, rate: 2, total: 2 }
const perpetual = { entryPrice: 100, totalOrPositionAmount: 2, margin: 50, isBuy: true, isPerp: true, digits }
const margin = { entryPrice: '100', totalOrPositionAmount: 500, margin: 50, isBuy: true, digits }
const empty = getInitValue({ ...margin, base: BASE.PNL })
const thirds = { ...perpetual, totalOrPositionAmount: 3 }
const uneven = { ...margin, entryPrice: 40103.7, totalOrPositionAmount: 325 * 98, margin: 325 }

it.each<[string, TpslTerms, 'price' | 'rate' | 'total', string, string[]]>([
  ['a perpetual long', perpetual, 'price', '110', ['110', '40.00', '20.00']],
  ['a perpetual short', { ...perpetual, isBuy: false }, 'rate', '40', ['90.00', '40', '20.00']],
  ['a margin long', margin, 'rate', '100', ['110.00', '100', '50.00']],
  ['a margin short', { ...margin, isBuy: undefined }, 'total', '50', ['90.00', '100.00', '50']],
  ['a size that divides unevenly', thirds, 'rate', '20', ['103.33', '20', '10.00']],
  ['a leverage that divides unevenly', uneven, 'total', '273', ['40447.44', '84.00', '273']],
  ['no entry price', { ...margin, entryPrice: 'none' }, 'price', '110', ['110', '0.00', '0.00']],
  ['no margin', { ...perpetual, margin: '' }, 'rate', '40', ['100.00', '40', '0.00']],
  ['no size', { ...margin, totalOrPositionAmount: 0 }, 'total', '5', ['0.00', '0.00', '5']],
])('links the three forms of a take-profit for %s', (_, terms, form, typed, texts) => {
  const { tpPrice, profitRate, profit } = editTpsl(empty, 'tpPrice', form, typed, terms)
  expect([tpPrice, profitRate, profit]).toEqual(texts)
})

it.each([
  ['-5', ['99.00', '-10.00', '-5']],
  ['-', ['95.00', '-50.00', '-']],
  ['5-', ['95.00', '-50.00', '-25']],
  ['', ['', '', '']],
])('takes %j typed over a stop-loss of -25 USDT, and leaves the other leg', (typed, texts) => {
  const opening = getInitValue({ ...margin, base: BASE.PNL, data: { profit: 50, loss: -25 } })
  const value = editTpsl(opening, 'slPrice', 'total', typed, margin)
  expect([value.slPrice, value.lossRate, value.loss, value.tpPrice]).toEqual([...texts, '110.00'])
})

it('opens from trigger prices, where the number 0 means not set', () => {
  const value = getInitValue({ ...perpetual, base: BASE.PRICE, data: { tpPrice: 110, slPrice: 0 } })
  expect(value).toEqual({ ...empty, tpPrice: '110', profitRate: '40.00', profit: '20.00' })
})
