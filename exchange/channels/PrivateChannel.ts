/*
 * Keeps one record per socket: who logged in on it, and which channels and symbols it wants.
 * Frames from the client change that record in `obey`, while `tell` and `tellMarkPrice` pick the
 * receivers of new data from the same records. Whatever goes out as a frame passes through the
 * exchange's `faults.frames` first, so a test can drop, repeat or alter it.
 */
import type { WebSocket } from 'ws'
import type { Exchange } from '../Exchange'
import type { User } from '../Users'
import { onFrame } from './onFrame'

type Client = { socket: WebSocket; user?: User; channels: Set<string>; symbols: Set<string> }
type Param = { token?: string; timestamp?: number; channel?: string; symbol?: string }

/** Account events of perpetual futures for signed-in users, and mark prices for everybody. */
export class PrivateChannel {
  private readonly clients = new Set<Client>()

  constructor(private readonly exchange: Exchange) {}

  take(socket: WebSocket) {
    const client: Client = { socket, channels: new Set(), symbols: new Set() }
    this.clients.add(client)
    socket.on('close', () => this.clients.delete(client))
    onFrame<Parameters<typeof this.obey>[1]>(socket, (frame) => this.obey(client, frame))
  }

  get subscriptions() {
    return [...this.clients].map(({ user, channels, symbols }) => ({
      user: user?.id,
      channels: [...channels],
      symbols: [...symbols],
    }))
  }

  /**
   * Removal is left to the close listener set in `take`, so the set needs no clearing here.
   */
  dropSockets() {
    for (const { socket } of this.clients) socket.terminate()
  }

  /** Sends an account record ("userAsset" or "position") to the user's subscribed connections. */
  tell(user: User, channel: 'userAsset' | 'position', data: unknown) {
    for (const client of this.clients) {
      // Both conditions are checked at sending time, so a client may subscribe before it logs in;
      // it gets no account events until a login succeeds.
      if (client.user === user && client.channels.has(channel))
        this.send(client, { params: { channel }, data })
    }
  }

  /** Sends one contract's mark-price record to its subscribers. */
  tellMarkPrice(symbol: string, data: unknown) {
    for (const client of this.clients) {
      if (client.symbols.has(symbol)) this.send(client, { params: { channel: 'flagprice' }, data })
    }
  }

  private obey(client: Client, { method, params = [] }: { method?: string; params?: Param[] }) {
    if (method === 'heart') return this.send(client, { event: 'heart' })
    if (method === 'login') {
      // A missing, empty or unknown token finds nobody, and so also undoes an earlier login on
      // this socket.
      client.user = this.exchange.users.byToken(params[0]?.token ?? '')
      return this.send(client, { event: 'login', code: client.user ? '0' : '2' })
    }
    if (method !== 'subscribe' && method !== 'unsubscribe') return client.socket.close(1003, 'Unknown method')
    // Confirmed before the loop, so that the client sees this answer ahead of the first mark
    // price.
    this.send(client, { event: method, code: '0' })
    for (const { channel = '', symbol = '' } of params) {
      const isMarkPrice = channel === 'flagprice'
      const [set, name] = isMarkPrice ? [client.symbols, symbol] : [client.channels, channel]
      // Repeating a subscription changes nothing and brings no second mark price.
      if (method === 'unsubscribe') set.delete(name)
      else if (!set.has(name)) {
        set.add(name)
        if (isMarkPrice) this.sendMarkPrice(client, symbol)
      }
    }
    return undefined
  }

  /** A new subscriber need not wait for the next move. */
  private sendMarkPrice(client: Client, symbol: string) {
    const { perpetual } = this.exchange
    const contract = perpetual.contracts.get(symbol)
    if (contract) this.send(client, { params: { channel: 'flagprice' }, data: perpetual.markPrice(contract) })
  }

  private send(client: Client, frame: object) {
    for (const text of this.exchange.faults.frames(JSON.stringify(frame))) client.socket.send(text)
  }
}
