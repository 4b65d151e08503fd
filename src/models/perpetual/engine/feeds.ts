/*
 * Connects the two sockets to the engine. Each followed field hands its new value to a handler,
 * which parses or checks it where needed and passes it to the store of its contract, or to the
 * engine for account-wide data. Frames for contracts that have no store are dropped by optional
 * chaining. Position events and reconnections don't carry the new lists, so they make the engine
 * load them again.
 */
import { observe } from 'mobx'
import { Core } from '@/core/Core'
import * as is from '@/core/net/answers'
import { assets } from '@/core/net/api/perpetualAnswers'
import type { PerpetualMessager } from '@/core/sockets/PerpetualMessager'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { cardFigures, readCard } from '../../card'
import { readTrade } from '../../publicTrade'
import type { PERPETUAL } from '../PERPETUAL'
import {
  changesPositions,
  changesSettings,
  noticeOf,
  type PositionEvent,
  positionEvents,
} from './positionEvents'

/**
 * Calls the handler with every new value of a socket's field. If the handler throws, that value is skipped.
 * Frames come too often for a reaction, which costs as much as the work itself.
 */
const follow = <Of extends object, Name extends keyof Of>(
  socket: Of,
  field: Name,
  handle: (value: NonNullable<Of[Name]>) => void,
) =>
  background.keep(
    observe(socket, field, ({ newValue }) => {
      try {
        // An undefined, an empty text or a 0 never reaches the handler.
        if (newValue) handle(newValue)
      } catch {
        // The exchange sent an unexpected format.
      }
    }),
  )

/** Routes the frames of both channels to their stores. */
export function followFeeds(engine: PERPETUAL, quotes: Quote, messager: PerpetualMessager) {
  follow(quotes, 'data', (text) => takeRows(engine, text))
  follow(quotes, 'quote', (text) => takeCard(engine, text))
  follow(quotes, 'depth', (text) => {
    const frame = JSON.parse(text)
    // The text goes along with the parsed frame, so both forms are at hand without another
    // conversion.
    engine.depth[frame.s]?.update(text, frame)
  })
  follow(quotes, 'turnover', (text) => {
    const frame = readTrade(text)
    if (frame) engine.turnover[frame.code]?.update(frame.trade)
  })
  follow(messager, 'info', (record) => engine.takeMarkPrice(record))
  follow(messager, 'userAsset', (record) => {
    const account = is.check(assets, record.types)
    engine.setRawAssets(JSON.stringify(account), account)
  })
  follow(messager, 'position', ({ data }) => takeEvents(engine, is.check(positionEvents, data)))
  follow(messager, 'gaps', () => engine.updateAssets())
  // Events may have been missed while the connection was down, so the lists and settings are
  // loaded anew.
  follow(messager, 'reconnections', () => {
    engine.updateOrderPosition()
    engine.updateMarginLeverage()
    // The other accounts' balances have no channel of their own.
    Core.Launcher.user.user?.keepUpdate()
  })
}

function takeRows(engine: PERPETUAL, text: string) {
  // Comes before the loop, which reads its prices from `engine.data`.
  engine.data?.updateData(text)
  for (const record of text.split(';')) {
    // The code is what stands before the first comma. An empty piece, as after a closing
    // semicolon, gives an empty code.
    const code = record.slice(0, record.indexOf(','))
    const item = engine.total[code]
    if (!item) continue
    item.setMarketPrice(engine.data?.total[code]?.price || 0)
    engine.deal[code]?.updateRealTimeMarketPrice()
  }
}

function takeCard(engine: PERPETUAL, text: string) {
  const card = readCard(text)
  if (!card) return
  const { symbol } = card
  // Calculated once for both the chart and the deal. The precision is undefined for a contract
  // that isn't in `total`.
  const figures = cardFigures(card, engine.total[symbol]?.config.currentPricePrecision)
  engine.chart[symbol]?.update(card, figures)
  engine.deal[symbol]?.updateRealTimeMarketPrice({ ...figures, marketPrice: figures.price })
}

function takeEvents(engine: PERPETUAL, events: PositionEvent[]) {
  const notice = noticeOf(events)
  if (notice) engine.tell(notice)
  // A margin change alone reloads both the positions and the settings, a fill only the positions.
  // An empty list gives no notice but still reloads the positions.
  const hasSettings = changesSettings(events)
  if (hasSettings || changesPositions(events)) engine.updateOrderPosition()
  if (hasSettings) engine.updateMarginLeverage()
}
