/*
 * Measures the spot part of the app in three ways: a frame of 600 quote rows against splitting its
 * text, a depth message on a large book against one on a small book, and the heap over a simulated
 * hour on one pair. Requests are answered from a local table, whose depth snapshot carries the
 * current version. Clock and animation frames are moved by hand in the third part, which feeds
 * quotes, depth and turnover into one channel and lets pending work finish after each turn.
 */
import { when } from 'mobx'
import { launch } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Quote } from '@/core/sockets/Quote'
import { DepthBook } from '@/models/depth/DepthBook'
import type { DepthFrame } from '@/models/depth/LiveLevels'
import { figure, heapSize, timeRatio } from './figure'

/** A connection that never opens: frames are handed in by hand. */
globalThis.WebSocket = class {
  readyState = 0
  close() {}
} as never

/** A manual clock: time and animation frames advance only on request. */
let now = Date.now()
const drawing: (() => void)[] = []
Date.now = () => now
// The new length of the queue is returned in place of a request id. Cancelling does nothing, so
// each queued callback will run.
globalThis.requestAnimationFrame = (draw) => drawing.push(draw as () => void)
globalThis.cancelAnimationFrame = () => {}
const pass = (milliseconds: number) => {
  now += milliseconds
  // The queue is emptied before its callbacks run. One that asks for another frame therefore lands
  // in the next pass and cannot keep this loop going.
  for (const draw of drawing.splice(0)) draw()
}

const codes = Array.from({ length: 600 }, (_, index) => `COIN${index}USDT_CC`)
const configOf = (code: string) => ({
  code,
  contractCode: code,
  name: 'COIN/USDT;COIN/USDT',
  currency: 'USDT',
  baseCurrency: 'COIN',
  priceDigit: 2,
  volumeMin: 0.001,
})
/**
 * A step of -0.02 and a size of 500 give prices from 999.98 down to 990.00. Amounts repeat from 1
 * to 9.
 */
const sideOf = (size: number, step: number) =>
  Array.from({ length: size }, (_, index) => ({ price: 1000 + step * (index + 1), amount: 1 + (index % 9) }))
let version = 1
/**
 * The answers are functions, so each request sees the version of that moment and not the one at
 * start-up.
 */
const answers: Record<string, () => unknown> = {
  [apiPaths.spot.newspotListAll]: () => codes.map((symbol) => ({ symbol, depthConfig: '0.01,0.1,1' })),
  [apiPaths.common.config]: () => Object.fromEntries(codes.map((code) => [code, configOf(code)])),
  [apiPaths.common.depthV2]: () => ({ v: version, bids: sideOf(500, -0.02), asks: sideOf(500, 0.02) }),
}
Core.Req.connect = async ({ url }) => ({ data: answers[url]?.() ?? {} }) as never

const row = (code: string, turn: number) => {
  // Stays between 100.00 and 109.76: turn 7 gives 217, hence 102.17.
  const price = (100 + ((turn * 31) % 977) / 100).toFixed(2)
  return `${code},1,${price},103.25,${price},1.234,${price},3.21,110.55,99.11,123456.78`
}
const rowFrame = (turn: number, list = codes) => list.map((code, index) => row(code, turn + index)).join(';')

/** Twenty levels, of which some come, some go and some change. */
const depthFrame = (turn: number, v: number): DepthFrame => ({
  s: codes[0],
  v,
  bids: Array.from({ length: 20 }, (_, index) => {
    // Places lie between 0 and 899, so prices lie between 1000 and 991.01. Turn 1, index 1 gives
    // place 50, price 999.5 and amount 2, while turn 0, index 0 gives amount 0.
    const place = (turn * 37 + index * 13) % 900
    return [1000 - place / 100, (turn + index) % 3 ? (turn % 7) + 1 : 0]
  }),
  asks: [],
})

/** The same messages repeated on a book with `size` levels per side. */
function messagesOn(size: number) {
  const book = new DepthBook({
    code: '',
    amountName: 'amount',
    digits: () => ({ price: 2, amount: 3 }),
    hosts: () => [],
    price: () => 1000,
  })
  const pairs = (step: number) =>
    sideOf(size, step).map(({ price, amount }): [number, number] => [price, amount])
  // The whole book is version 1, and the returned function continues from there with 2.
  book.update('', { v: 1, type: 1, bids: pairs(-0.02), asks: pairs(0.02) })
  const frames = Array.from({ length: 200 }, (_, turn) => depthFrame(turn, 0))
  let v = 1
  return () => {
    v += 1
    const frame = frames[v % 200]!
    // The 200 frames are used again and again, so each needs a new version before it is handed in.
    // That way versions rise by one with every call.
    frame.v = v
    book.update(String(v), frame)
  }
}

async function measure() {
  Storage.storage({ setItem: async () => {}, multiSet: async () => {} } as never)
  Storage.setCurrentPage('spotPage')
  const { spot } = launch()
  const quotes = new Quote({ key: 'qts', url: ['nowhere.invalid'] })
  const common = {
    names: codes.map((code) => `${code}:COIN`),
    group: [],
    zones: [{ code: 'spot', list: codes.join(';') }],
    quoteDomainList: [[], []],
  }
  await spot.start([], common as InitialConfig, quotes)
  await when(() => Store.spot)

  const frames = Array.from({ length: 20 }, (_, turn) => rowFrame(turn * 7))
  // The two callbacks count separately, so each goes through all 20 frames in order.
  let [taken, split, fields] = [0, 0, 0]
  const rows = timeRatio(
    () => spot.processing(frames[taken++ % 20]),
    () => {
      for (const record of frames[split++ % 20]!.split(';')) fields += record.split(',').length
    },
  )
  figure('a frame of 600 quote rows, to splitting it into its fields', rows, 6)
  figure(
    'a depth message on 5,000 levels a side, to one on 500',
    timeRatio(messagesOn(5000), messagesOn(500)),
    2,
  )

  // A page that stays open: four frames of each kind a second, and now and then one of them gets lost.
  const book = spot.trade.depth[codes[0]!]!
  book.initUpdateDataTimer()
  const watch = async (minutes: number) => {
    // There are 240 turns of 250 milliseconds in a minute, so 10 minutes are 2,400 turns.
    for (let turn = 0; turn < minutes * 240; turn += 1) {
      // Every 97th turn, beginning with turn 0, skips a version, which looks to the book like a
      // lost message.
      version += turn % 97 ? 1 : 2
      const price = 1000 + (turn % 50) / 100
      // The window of 60 codes starts at 499 at the latest and ends before 559, so it never runs
      // past the 600 codes.
      quotes.onData(rowFrame(turn, codes.slice(turn % 500, (turn % 500) + 60)))
      quotes.onQuote(JSON.stringify({ symbol: codes[0], price, prev: 999, volume: turn }))
      quotes.onDepth(JSON.stringify(depthFrame(turn, version)))
      quotes.onTurnover(`1,${price},0.5,${now},${codes[0]}`)
      pass(250)
      // Lets promises that are already resolved, such as answered requests, run their follow-up
      // work before the next turn. Without a pause the loop would never give way to them.
      await new Promise(setImmediate)
    }
  }
  await watch(10)
  const before = heapSize()
  await watch(60)
  figure('the heap after an hour on a pair, to the heap before', heapSize() / before, 1.02)
  // Shows that the texts were split and that the book still has 20 bid rows to display after all
  // the gaps.
  if (!fields || book.dataLens.bid !== 20) throw new Error('The frames did not arrive')
}

measure().then(
  () => process.exit(),
  (error) => {
    console.error(error)
    process.exit(1)
  },
)
