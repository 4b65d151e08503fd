/*
 * Checks which levels and fills come out of raw trade records when one switch at a time is on. The
 * sample records name the same facts in different ways, with numbers as texts in places, so each
 * expected row also covers a choice between fields.
 */
import { defaultFeatures, switchesOf } from '../settings/features'
import { tradeMarks } from './tradeMarks'

const off = switchesOf(defaultFeatures)
const data = {
  order: [
    { isBuy: true, price: '90' },
    { buy: false, price: '110' },
    { side: '2', price: 0, triggerPrice: '80' },
  ],
  position: [
    { isBuy: true, opPrice: 100, volume: 1 },
    { isBuy: true, opPrice: 200, volume: 3 },
    { side: '2', avgCostPrice: '120', amount: 2 },
  ],
  history: [
    { isBuy: false, opPrice: 100, cpPrice: 95, time: 1, tradeTime: 2 },
    { buy: true, price: '99', opPrice: '98', opVolume: '1', updateTime: 3 },
    { buy: true, price: '50', opPrice: '50', opVolume: '0', updateTime: 4 },
    { side: '1', dealPrice: '97', time: 5 },
  ],
}

it('marks the records of all three engines, each kind under its own switch', () => {
  const levels = (on: object) =>
    tradeMarks(data, { ...off, ...on }).levels.map(({ isBuy, price }) => [isBuy, price])
  expect(tradeMarks(data, off)).toEqual({ levels: [], fills: [] })
  expect(levels({ openOrders: true })).toEqual([
    [true, 90],
    [false, 110],
    [false, 80],
  ])
  // The two buys weigh in by size: (1 * 100 + 3 * 200) / 4 = 175.
  expect(levels({ averageCost: true })).toEqual([
    [true, 175],
    [false, 120],
  ])
  // The closed position gives two fills with opposite sides, and the record with an opVolume of
  // "0" gives none.
  expect(tradeMarks(data, { ...off, orderHistory: true }).fills.map(Object.values)).toEqual([
    [false, 100, 1],
    [true, 95, 2],
    [true, 98, 3],
    [true, 97, 5],
  ])
})
