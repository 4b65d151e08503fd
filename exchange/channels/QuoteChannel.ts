/*
 * Holds two sets of contract codes per socket, `rows` and `charts`, which `obey` fills and empties
 * by the client's numbered commands. A command that adds products is answered at once with their
 * present state. Later data comes from `publish`, which takes the instruments that moved and sends
 * each client the frames its two sets ask for. Answers and later updates carry the same `cmid`, so
 * a client can treat them alike.
 */
import type { WebSocket } from 'ws'
import type { Exchange } from '../Exchange'
import type { Instrument } from '../market/Instrument'
import { onFrame } from './onFrame'

type Client = { socket: WebSocket; rows: Set<string>; charts: Set<string> }
type Command = { cmid?: unknown; symbols?: unknown; r?: unknown }

const split = (symbols: unknown) => (typeof symbols === 'string' ? symbols.split(',').filter(Boolean) : [])

/**
 * Quote rows of many products, and the card, depth and trades of the few subscribed ones. The answer to a subscription
 * tells only what is new to the client: whoever repeats one hears nothing until a price moves.
 */
export class QuoteChannel {
  private readonly clients = new Set<Client>()

  constructor(private readonly exchange: Exchange) {}

  take(socket: WebSocket) {
    const client: Client = { socket, rows: new Set(), charts: new Set() }
    this.clients.add(client)
    socket.on('close', () => this.clients.delete(client))
    onFrame<Command>(socket, (frame) => this.obey(client, frame))
  }

  /** The clients' current subscriptions, for tests. */
  get subscriptions() {
    return [...this.clients].map(({ rows, charts }) => ({ rows: [...rows], charts: [...charts] }))
  }

  /** Ends every connection, as a restart of the server would. */
  dropSockets() {
    for (const { socket } of this.clients) socket.terminate()
  }

  publish(moved: Instrument[], now: number) {
    // Built once per instrument, before the loop over clients: `takeChanges` is called a single
    // time per move, and all chart subscribers get the same depth change. It is called even when
    // nobody is subscribed.
    const depth = new Map(
      moved.map((instrument) => [instrument.product.contractCode, this.depthFrame(instrument)] as const),
    )
    for (const client of this.clients) {
      const rows = moved.filter((instrument) => client.rows.has(instrument.product.contractCode))
      if (rows.length) this.send(client, 3001, rows.map((instrument) => instrument.row()).join(';'))
      for (const instrument of moved) {
        const code = instrument.product.contractCode
        if (!client.charts.has(code)) continue
        this.send(client, 4001, JSON.stringify(instrument.card(now)))
        const change = depth.get(code)
        // Without a depth change there is no 7001 frame, though the card is still sent.
        if (change) this.send(client, 7001, change)
        const trade = instrument.lastTrade
        if (trade) {
          this.send(client, 6001, [trade.direction, trade.price, trade.size, trade.time, code].join(','))
        }
      }
    }
  }

  private depthFrame(instrument: Instrument) {
    const change = instrument.takeChanges()
    return (
      change && JSON.stringify({ s: instrument.product.contractCode, v: instrument.version, a: 0, ...change })
    )
  }

  private obey(client: Client, { cmid, symbols, r }: Command) {
    const market = this.exchange.market
    // Codes the market does not know are dropped silently, and the rest of the command still
    // counts.
    const known = split(symbols).flatMap((code) => market.instrument(code) ?? [])
    const codes = known.map((instrument) => instrument.product.contractCode)
    if (cmid === 3000) this.send(client, 3000, String(Date.now()))
    else if (cmid === 3001) {
      // Compared with the old set, so this must come before the set is replaced. A client with
      // rows A and B that sends "B,C" ends up with B and C and is sent only the row of C. Charts
      // differ: 4001 adds to their set, and 4002 takes away from it.
      const added = known.filter(({ product }) => !client.rows.has(product.contractCode))
      client.rows = new Set(codes)
      if (added.length) this.send(client, 3001, added.map((instrument) => instrument.row()).join(';'))
    } else if (cmid === 3002) client.rows.clear()
    else if (cmid === 4001 && r === '1') {
      const added = known.filter(({ product }) => !client.charts.has(product.contractCode))
      for (const instrument of added) {
        client.charts.add(instrument.product.contractCode)
        this.send(client, 4001, JSON.stringify(instrument.card(Date.now())))
      }
    } else if (cmid === 4002) for (const code of codes) client.charts.delete(code)
    else client.socket.close(1003, 'Unknown command')
  }

  /**
   * `beatsOnly` in Faults finds heartbeats by the text `"cmid":3000`, so the name and the numeric
   * form of this field matter to it.
   */
  private send(client: Client, cmid: number, data: string) {
    for (const frame of this.exchange.faults.frames(JSON.stringify({ cmid, data }))) client.socket.send(frame)
  }
}
