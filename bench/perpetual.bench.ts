/*
 * Checks the perpetual part of the app for growth of the heap and for the time its messages take.
 * Mark prices enter through a messager, depth messages go directly into order books, and one
 * observer sums up the figures of 20 positions whenever a frame is drawn by hand. Two simulated
 * hours run first and their heap sizes are compared. Only then are the mark prices timed, without
 * and with drawing, and at last the depth messages on a large and a small book.
 */
import { autorun, when } from 'mobx'
import { type Launcher, launch } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import { Quote } from '@/core/sockets/Quote'
import { OrderBook } from '@/models/perpetual/OrderBook'
import { figure, heapSize, isUncompiled, timeRatio } from './figure'

/** A connection that never opens: frames are handed in by hand. Clocks stand still. */
globalThis.WebSocket = class {
  readyState = 0
  close() {}
} as never
globalThis.requestAnimationFrame = () => 0
globalThis.cancelAnimationFrame = () => {}

/**
 * A subclass can reach the handler of the socket, so text takes the same path as a message that
 * arrived.
 */
class Channel extends PerpetualMessager {
  receive(text: string) {
    this.onmessage({ data: text } as MessageEvent)
  }
}

const symbols = Array.from({ length: 30 }, (_, index) => `coin${index}-usdt`)
const contract = {
  alias: 'COINUSDT',
  contractFactor: '0.001',
  currentPricePrecision: 2,
  maxDelegateNum: 100000,
  depthConfig: '0.01,0.1',
}
const position = (symbol: string, index: number) => ({
  positionId: String(index),
  symbol,
  side: String(1 + (index % 2)),
  marginType: 1 + (index % 2),
  currentPosition: '1200',
  availPosition: '1200',
  avgCostPrice: '100.12345678',
  liquidationPrice: '90.12345678',
  margin: '6.01234567',
  leverage: '20',
  mmr: '0.01',
  r: '0.005',
  maxAddMargin: '0',
  maxSubMargin: '0',
  orders: [],
})
const answers: Record<string, unknown> = {
  '/swap/contract/list': { contractItemVOs: symbols.map((symbol) => ({ symbol })) },
  '/swap/contract/listAll': symbols.map((symbol) => ({ symbol, ...contract })),
  '/swap/contract/commonInfo': symbols.map((symbol) => ({
    symbol,
    flagPrice: '100',
    nextFundTime: Date.now() * 2,
  })),
  '/swap/future/account/sumFound': { accounts: { USDT: { accb: '5000' } } },
  '/swap/future/position': symbols.slice(0, 20).map(position),
}
Core.Req.connect = async ({ url }) => ({ data: answers[url] }) as never

/**
 * Turn 7 gives a current price of 100.07. The time rises with the turn.
 */
const markPrice = (symbol: string, turn: number) =>
  JSON.stringify({
    params: { channel: 'flagprice', symbol: symbol.toUpperCase() },
    data: {
      symbol: symbol.toUpperCase(),
      currentPrice: (100 + (turn % 977) / 100).toFixed(2),
      indexPrice: (100 + (turn % 971) / 100).toFixed(2),
      fundRate: '0.0001',
      nextFundTime: 1790000000000,
      time: 1790000000000 + turn,
    },
  })

/**
 * Prices climb in steps of 0.01 and amounts stay between 1 and 90: from 1000 with a count of 3,
 * the levels are 1000, 1000.01 and 1000.02 with amounts 1, 2 and 3.
 */
const levels = (from: number, count: number, turn = 0) =>
  Array.from({ length: count }, (_, index) => [from + index / 100, 1 + ((index + turn) % 90)])

/** The time of a message that changes 20 levels, in a book of the given size per side. */
function bookOf({ perpetual }: Launcher, size: number) {
  const code = 'COIN0-USDT'
  const book = new OrderBook(code, contract, perpetual.chart[code]!)
  // A size of 500 puts the bids at 995.00 to 999.99 and the asks at 1000.00 to 1004.99, so the two
  // sides do not overlap.
  const [low, high] = [1000 - size / 100, 1000]
  book.update('whole', { type: 1, v: 1, bids: levels(low, size), asks: levels(high, size) } as never)
  let version = 1
  return () => {
    version += 1
    // The start moves by at most 3.99, and ten levels reach 4.08 at the furthest, which is still
    // within the price range of the smallest book used here, 500 levels.
    const bids = levels(low + (version % 400) / 100, 10, version)
    const asks = levels(high + (version % 400) / 100, 10, version)
    book.update(String(version), { v: version, bids, asks } as never)
  }
}

async function measure() {
  Storage.storage({ setItem: async () => {}, multiSet: async () => {} } as never)
  Storage.setCurrentPage('perpetualPage')
  const launcher = launch()
  const { perpetual } = launcher
  const messager = new Channel({ key: 'messager', url: ['nowhere.invalid'] })
  const quotes = new Quote({ key: 'swap', url: ['nowhere.invalid'] })
  await perpetual.start({ quoteDomainList: [[], []] } as unknown as InitialConfig, quotes, messager)
  await when(() => Store.perpetual)
  Store.setLogin(true)
  // Both requests need the login above, and the observer below needs the positions they bring.
  await Promise.all([perpetual.updateAssets(), perpetual.updatePositionAndCurrent()])

  // As on screen: whatever changed is drawn with the display's next frame.
  let shown = 0
  // MobX hands its pending run to the scheduler, which only stores it here. However many prices
  // arrive in between, the figures are read once per call of draw.
  let draw = () => {}
  autorun(
    () => {
      for (const { profitLoss, marginRatio } of perpetual.position.data) shown += profitLoss + marginRatio
    },
    { scheduler: (run) => (draw = run) },
  )
  // The first run is deferred too. Without this call nothing would have been read, so no later
  // price would trigger the observer.
  draw()
  // The texts are built beforehand, so that making them is not part of the measured time.
  const turns = Array.from({ length: 50 }, (_, turn) => symbols.map((symbol) => markPrice(symbol, turn * 7)))
  const receive = (turn: number) => {
    for (const text of turns[turn % 50]!) messager.receive(text)
  }
  const change = bookOf(launcher, 500)
  // Each simulated second brings 30 mark prices, one drawing and one depth message.
  const hour = () => {
    for (let second = 0; second < 3600; second += 1) {
      receive(second)
      draw()
      change()
    }
  }
  // The first hour fills whatever is filled once, so that the second shows lasting growth only.
  hour()
  const before = heapSize()
  hour()
  figure('the heap after an hour of frames, to the heap before', heapSize() / before, 1.02)

  let turn = 0
  const parse = () => turns[turn++ % 50]!.map((text) => JSON.parse(text))
  // Nothing is drawn here, so the observer's run stays pending and its figures are not part of
  // this time.
  const marks = timeRatio(() => receive(turn++), parse)
  figure(
    'mark prices of 30 contracts with 20 positions open, to their bare parse',
    marks,
    isUncompiled ? 25 : 10,
  )
  const drawn = timeRatio(() => {
    receive(turn++)
    draw()
  }, parse)
  figure('the same with all 20 positions worked out anew for the screen', drawn, isUncompiled ? 35 : 25)
  // One position with a NaN or infinite figure spoils the whole sum, so this check covers every
  // position drawn.
  if (!Number.isFinite(shown) || !shown) throw new Error('No position was shown')

  // Both books get 20 changed levels per message, so the ratio shows what the size of the book
  // alone costs.
  const depth = timeRatio(bookOf(launcher, 5000), bookOf(launcher, 500))
  figure('a depth message in a book of 5,000 levels, to one of 500', depth, 2)
}

measure().then(() => process.exit())
