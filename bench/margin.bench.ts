/*
 * Times one quote frame of 600 rows while 50 open margin positions are observed, and relates that
 * to merely splitting the same text into fields. Requests are answered from a fixed table and
 * frames go straight into the quote channel, so no server is needed. The set-up has an order:
 * storage comes before the launch, then currency, start and login, and observers are attached only
 * once the positions have been loaded.
 */
import { autorun, when } from 'mobx'
import { launch } from '@/core/app/Launcher'
import { Core } from '@/core/Core'
import type { InitialConfig } from '@/core/engine/InitialConfig'
import { apiPaths } from '@/core/net/apiPaths'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Quote } from '@/core/sockets/Quote'
import { figure, timeRatio } from './figure'

/** A connection that never opens: frames are handed in by hand. */
globalThis.WebSocket = class {
  readyState = 0
  close() {}
} as never

const codes = Array.from({ length: 600 }, (_, index) => `COIN${index}USDT`)
const configOf = (code: string) => ({
  code,
  contractCode: code,
  name: 'COIN/USDT;COIN/USDT',
  currency: 'USDT',
  priceDigit: 2,
  depositList: [10, 20000],
  leverList: [1, 100],
  stopLossList: [-0.05, -0.9],
  stopProfitList: [0.05, 9],
})
/**
 * Even indexes are long and odd ones short, and every third position from index 0 has margin type
 * 3, so both directions and both types are worked out.
 */
const position = (code: string, index: number) => ({
  id: index,
  commodityCode: code,
  contractCode: code,
  currency: 'USDT',
  price: 100,
  opPrice: 99.37,
  isBuy: index % 2 === 0,
  lever: 20,
  margin: 150,
  serviceCharge: 1.8,
  priceDigit: 2,
  volume: 30.19,
  tradeMode: 'T+D',
  tradeTime: index,
  stopLoss: -135,
  stopProfit: 300,
  marginType: index % 3 ? 1 : 3,
})
const answers: Record<string, unknown> = {
  [apiPaths.common.config]: Object.fromEntries(codes.map((code) => [code, configOf(code)])),
  [apiPaths.margin.holding]: codes.slice(0, 50).map(position),
  [apiPaths.margin.order]: [],
  [apiPaths.game.list]: [],
}
// An address without an entry is answered with an empty object instead of failing.
Core.Req.connect = async ({ url }) => ({ data: answers[url] ?? {} }) as never

const frame = (turn: number) =>
  codes
    .map((code, index) => {
      // Prices run from 100.00 to 109.76 and differ between turns. Turn 7, row 0 gives 217, hence
      // 102.17.
      const price = (100 + (((turn + index) * 31) % 977) / 100).toFixed(2)
      return `${code},1,${price},103.25,${price},1.234,${price},3.21,110.55,99.11,123456.78`
    })
    .join(';')

async function measure() {
  Storage.storage({ setItem: async () => {}, multiSet: async () => {} } as never)
  const { cfd, app } = launch()
  app.setCurrency([{ code: 'USDT', scale: 4 }])
  const quotes = new Quote({ key: 'qts', url: ['nowhere.invalid'] })
  const common = {
    names: codes.map((code) => `${code}:COIN`),
    group: [{ code: 'coins', name: 'coins', list: codes.join(';') }],
    zones: [],
    quoteDomainList: [[], []],
  }
  await cfd.start([], common as InitialConfig, quotes)
  Store.setLogin(true)
  // Without this wait the loop below could run over an empty or partial list and observe too
  // little.
  await when(() => cfd.position.list.length === 50)

  let seen = 0
  for (const item of cfd.position.list) {
    // Reading the figures inside an autorun keeps them observed, so a price change makes them be
    // worked out again within the timed call.
    autorun(() => {
      seen += Number(item.price) + item.income + item.rate + item.crossLiquidationPrice
    })
  }
  autorun(() => {
    seen += Number(cfd.position.income)
  })

  const frames = Array.from({ length: 20 }, (_, turn) => frame(turn * 7))
  // A list stays open for minutes: what counts is the frame after thousands of others.
  for (let turn = 0; turn < 2000; turn += 1) quotes.onData(frames[turn % 20]!)
  // Each callback has its own counter, so both walk through the same 20 frames however often each
  // is called.
  let [taken, split, fields] = [0, 0, 0]
  const rows = timeRatio(
    () => quotes.onData(frames[taken++ % 20]!),
    () => {
      for (const record of frames[split++ % 20]!.split(';')) fields += record.split(',').length
    },
  )
  figure('a frame of 600 rows with 50 positions watched, to splitting it into its fields', rows, 8)
  // A NaN in any position would make the sum NaN, which is caught here just like zero.
  if (!fields || !seen || cfd.data.isFirstLoading) throw new Error('The frames did not arrive')
}

measure().then(
  () => process.exit(),
  (error) => {
    console.error(error)
    process.exit(1)
  },
)
