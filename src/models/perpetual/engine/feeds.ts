import * as is from '@/core/net/answers'
import { assets } from '@/core/net/api/perpetualAnswers'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { type Card, cardFigures } from '../../card'
import type { PERPETUAL } from '../PERPETUAL'
import type { Raw } from '../raw'
import {
  changesPositions,
  changesSettings,
  noticeOf,
  type PositionEvent,
  positionEvents,
} from './positionEvents'

type MarkPrice = { symbol: string } & Partial<
  Record<'currentPrice' | 'flagPrice' | 'indexPrice' | 'fundRate', Raw>
>

/** Calls the handler with every new value. One that it can't read changes nothing, and the next is tried again. */
const follow = <Value>(read: () => Value | undefined, handle: (value: Value) => void) =>
  background.reaction(read, (value) => {
    try {
      if (value) handle(value)
    } catch {
      // The exchange sent something else than agreed.
    }
  })

/** Carries what both channels bring to whoever keeps it. */
export function followFeeds(engine: PERPETUAL, quotes: Quote, messager: PerpetualMessager) {
  follow(
    () => quotes.data,
    (text) => takeRows(engine, text),
  )
  follow(
    () => quotes.quote,
    (text) => takeCard(engine, JSON.parse(text)),
  )
  follow(
    () => quotes.depth,
    (text) => {
      const frame = JSON.parse(text)
      engine.depth[frame.s]?.update(text, frame)
    },
  )
  follow(
    () => quotes.turnover,
    (text) => {
      const [direction, price = '', size = '', time, code = ''] = text.split(',')
      engine.turnover[code]?.update({ direction: Number(direction), price, size, time: Number(time) })
    },
  )
  follow(
    () => messager.info,
    (record: MarkPrice) => takeMarkPrice(engine, record),
  )
  follow(
    () => messager.userAsset,
    (record) => engine.takeAssets(is.check(assets, record.types)),
  )
  follow(
    () => messager.position,
    ({ data }) => takeEvents(engine, is.check(positionEvents, data)),
  )
}

function takeRows(engine: PERPETUAL, text: string) {
  engine.data?.updateData(text)
  for (const record of text.split(';')) {
    const code = record.slice(0, record.indexOf(','))
    const item = engine.total[code]
    if (!item) continue
    item.setMarketPrice(engine.data?.total[code]?.price || 0)
    engine.deal[code]?.updateRealTimeMarketPrice()
  }
}

function takeCard(engine: PERPETUAL, card: Card) {
  const { symbol } = card
  const figures = cardFigures(card, engine.total[symbol]?.config.currentPricePrecision)
  engine.chart[symbol]?.update(card, figures)
  engine.deal[symbol]?.updateRealTimeMarketPrice({ ...figures, marketPrice: figures.price })
}

function takeMarkPrice(engine: PERPETUAL, record: MarkPrice) {
  const code = record.symbol
  const item = engine.total[code]
  if (!item) return
  const { indexPrice = item.config.indexPrice, fundRate = item.config.fundRate } = record
  const flagPrice = record.flagPrice ?? record.currentPrice ?? item.config.flagPrice
  item.setMarkPrice(flagPrice, indexPrice, fundRate)
  const info = { code, flagPrice, indexPrice, fundRate }
  engine.data?.updateInfo(info)
  engine.deal[code]?.updateRealTimePerpPrice(info)
  engine.chart[code]?.updateRealTimePerpPrice(info)
}

function takeEvents(engine: PERPETUAL, events: PositionEvent[]) {
  const notice = noticeOf(events)
  if (notice) engine.tell(notice)
  const hasSettings = changesSettings(events)
  if (hasSettings || changesPositions(events)) engine.updateOrderPosition()
  if (hasSettings) engine.updateMarginLeverage()
}
