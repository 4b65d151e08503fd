/*
 * Tests a running exchange from outside, over HTTP, WebSockets and raw TCP. Each test gets a fresh
 * one on a free port with a fixed seed. No pace is set, so the market stands still until a test
 * calls tick, and snapshots can be compared exactly.
 */
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { connect } from 'node:net'
import { WebSocket } from 'ws'
import { Exchange } from './Exchange'

const md5 = (text: string) => createHash('md5').update(text).digest('hex')
/**
 * The sign covers the time, so a changed time no longer fits it.
 */
const signed = (time: number) => `t=${time}&sign=${md5(`t=${time}&key=dev-only-phrase-019`)}`

let exchange: Exchange
beforeEach(async () => {
  exchange = await Exchange.start({ seed: 3 })
})
afterEach(() => exchange.stop())

const socketTo = (address: string) => new WebSocket(`ws://127.0.0.1:${exchange.port}/${address}`)
/**
 * The returned array keeps growing as messages arrive, so callers look at it again instead of
 * copying it.
 */
const frames = (socket: WebSocket) => {
  const seen: { cmid: number; data: string }[] = []
  socket.on('message', (text) => seen.push(JSON.parse(String(text))))
  return seen
}
/**
 * Looks every 5 milliseconds and gives up after 3 seconds.
 */
const soon = (isTrue: () => boolean) =>
  new Promise<void>((resolve, reject) => {
    const end = Date.now() + 3000
    const look = () =>
      isTrue() ? resolve() : Date.now() > end ? reject(new Error('Too late')) : setTimeout(look, 5)
    look()
  })

it('lets only freshly signed sockets in', async () => {
  const outcome = (address: string) =>
    new Promise((resolve) =>
      socketTo(address)
        .on('open', () => resolve('open'))
        .on('error', () => resolve('refused')),
    )
  expect(await outcome(`wsquote?${signed(Date.now())}`)).toBe('open')
  // Correctly signed but an hour old, so it is refused for its age alone. The next one has a digit
  // put before its time after signing.
  expect(await outcome(`wsquote?${signed(Date.now() - 3600000)}`)).toBe('refused')
  expect(await outcome(`wsquote?${signed(Date.now()).replace('t=', 't=1')}`)).toBe('refused')
})

it('survives malformed URLs', async () => {
  await new Promise((resolve) => socketTo('wsquote?t=%').on('error', resolve))
  // With an app folder, an unknown path goes to the file server instead of straight to a 404. The
  // failure there is caught and answered with 400.
  const app = await Exchange.start({ app: __dirname })
  expect((await fetch(`${app.url}/%`)).status).toBe(400)
  await app.stop()
})

it('sends depth changes that lead from one snapshot to the next', async () => {
  const snapshot = async () => {
    const answer = await fetch(`${exchange.url}/mkpai/depth-v2?businessType=BTCUSDT_CC&dType=0&size=500`)
    return (await answer.json()).data as Record<'bids' | 'asks', { price: number; amount: number }[]> & {
      v: number
    }
  }
  const before = await snapshot()
  const socket = socketTo(`wsquote?${signed(Date.now())}`)
  const seen = frames(socket)
  await new Promise((resolve) => socket.on('open', resolve))
  socket.send(JSON.stringify({ cmid: 4001, symbols: 'BTCUSDT_CC', r: '1' }))
  // The first frame shows that the subscription has begun, so no change from the ticks is missed.
  await soon(() => seen.length > 0)
  for (let moment = 0; moment < 40; moment += 1) exchange.tick()
  const after = await snapshot()
  const changes = () => seen.filter(({ cmid }) => cmid === 7001).map(({ data }) => JSON.parse(data))
  await soon(() => changes().at(-1)?.v === after.v)

  const book = new Map(before.bids.map(({ price, amount }) => [price, amount]))
  let version = before.v
  // Replays the changes on the first snapshot. Versions must rise by one without gaps, and an
  // amount of 0 removes the price. The result must equal the last snapshot, highest bid first.
  for (const change of changes()) {
    version += 1
    expect(change.v).toBe(version)
    for (const [price, amount] of change.bids) {
      if (amount) book.set(price, amount)
      else book.delete(price)
    }
  }
  expect([...book].sort(([a], [b]) => b - a)).toEqual(after.bids.map(({ price, amount }) => [price, amount]))
  expect(after.bids[0]!.price).toBeLessThan(after.asks[0]!.price)
})

it('survives a malformed frame, and after a reset while it refuses a socket', async () => {
  // Speaks the handshake by hand, as a proper client would not send a broken frame. The empty
  // error handler keeps a reset from failing the test.
  const knock = (query: string) => {
    const stream = connect(exchange.port, '127.0.0.1').on('error', () => {})
    const headers = ['Upgrade: websocket', 'Connection: Upgrade', 'Sec-WebSocket-Version: 13']
    const key = `Sec-WebSocket-Key: ${Buffer.alloc(16).toString('base64')}`
    stream.write([`GET /wsquote?${query} HTTP/1.1`, 'Host: here', ...headers, key, '', ''].join('\r\n'))
    return stream
  }
  const taken = knock(signed(Date.now()))
  await once(taken, 'data')
  taken.write(Buffer.from([0xff, 0x00]))
  await once(taken, 'close')

  const refused = knock('unsigned')
  await once(refused, 'data')
  refused.resetAndDestroy()
  // An ordinary request still gets its answer, so neither socket brought the server down.
  expect((await fetch(`${exchange.url}/api/user/isLogin`, { method: 'POST' })).status).toBe(200)
})

it('gives nobody the name of another user', async () => {
  const { url, users } = exchange
  const session = users.session(undefined)
  const user = users.create('x')
  users.signIn(session, user)
  const rename = async (name: string) => {
    const headers = { cookie: `YVSESSION=${session.id}` }
    await fetch(`${url}/api/user/update-username?username=${name}`, { method: 'POST', headers })
    // Read from the user itself, because a refusal also arrives with status 200.
    return user.nickname
  }
  expect([await rename('Trader'), await rename('Ana')]).toEqual(['User100002', 'Ana'])
})
