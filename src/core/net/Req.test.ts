/*
 * Sends real requests through one `Req` to an HTTP server on this machine and checks both
 * directions: what arrives there, and what the caller gets back. The server records the latest
 * request in `seen`, then replies with whatever `answer` holds. These variables are shared, so a
 * test sets `answer` before it calls and reads `seen` after the call has settled. `answer` is
 * renewed before each test, but the login is not, so tests that depend on it set it themselves.
 */
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Store } from '../Store'
import { LoginEnded } from './currentLogin'
import { type ConnectOptions, Req } from './Req'

type ReceivedRequest = { method?: string; url?: string; body: string; headers: Record<string, unknown> }
let server: Server
let seen: ReceivedRequest
/**
 * `status` is the HTTP status, apart from any `code` in the text, and `after` delays the reply by
 * milliseconds. The status and text are read when the reply leaves, so changing them earlier
 * alters a reply still waiting.
 */
let answer: { status?: number; text: string; after?: number }
let hungUp: Promise<boolean>
const lang = { language: 'pt-BR' }
const req = new Req(lang)

beforeAll(async () => {
  server = createServer(async (request, response) => {
    const chunks: Buffer[] = []
    for await (const chunk of request) chunks.push(chunk)
    seen = {
      method: request.method,
      url: request.url,
      body: Buffer.concat(chunks).toString(),
      headers: request.headers,
    }
    // True when the connection closed before the whole reply was out, which means that the client
    // let go.
    hungUp = new Promise((resolve) => response.on('close', () => resolve(!response.writableFinished)))
    setTimeout(() => response.writeHead(answer.status ?? 200).end(answer.text), answer.after ?? 0)
  })
  await new Promise<void>((resolve) => server.listen(0, resolve))
  req.setDomain(`http://127.0.0.1:${(server.address() as AddressInfo).port}`)
})
afterAll(() => {
  // `close` waits for open connections, and one kept alive would hold it up.
  server.closeAllConnections()
  server.close()
})
beforeEach(() => {
  answer = { text: '{"code":200,"data":1}' }
  Store.setLoading(false)
})

/**
 * Turns the reason into a plain value. The handler is attached at once, so a call may fail before
 * the test awaits it, and an unexpected success shows up as 'resolved'.
 */
const rejection = (options: ConnectOptions) =>
  req.connect(options).then(
    () => 'resolved',
    (reason) => reason,
  )

describe('what travels', () => {
  const form = 'application/x-www-form-urlencoded;charset=utf-8'
  // Each row holds a name, the options, the part of the request that must match, and the content
  // type, where null means no such header. An undefined field still leaves its `&`, as in
  // `a=1&&c=null`, while null travels as text. A `password` field turns a call without a type into
  // a POST and keeps the fields out of the URL. The plain form leaves `;` and `=` bare but escapes
  // `%` and `&`, so a value can't start a new field.
  it.each<[string, Omit<ConnectOptions, 'url'>, Partial<ReceivedRequest>, string | null]>([
    // Older versions of Node drop the "?" of an empty query.
    ['no fields', {}, { method: 'GET', url: expect.stringMatching(/^\/a\??$/), body: '' }, null],
    ['an absent field', { data: { a: 1, b: undefined, c: null } }, { url: '/a?a=1&&c=null' }, null],
    [
      'a remark that could break the query',
      { data: { remark: 'Desk #1 & more', tag: 'a+b', list: ['x', 'y'], codes: 'A;B' } },
      { url: '/a?remark=Desk%20%231%20%26%20more&tag=a%2Bb&list=x,y&codes=A;B' },
      null,
    ],
    [
      'a POST without a password',
      { type: 'POST', data: { email: 'a@b.c' } },
      { method: 'POST', url: '/a?email=a@b.c' },
      null,
    ],
    [
      'a password',
      { data: { email: 'a@b.c', password: 'x/+y' } },
      { method: 'POST', url: '/a', body: 'email=a%40b.c&password=x%2F%2By' },
      form,
    ],
    [
      'a plain form',
      { formData: true, data: { code: 'A_CC;B_CC', address: '50%&coin=X' } },
      { method: 'POST', body: 'code=A_CC;B_CC&address=50%25%26coin=X' },
      form,
    ],
    [
      'JSON to be deleted',
      { type: 'DELETE', payload: true, data: { id: 7 } },
      { method: 'DELETE', body: '{"id":7}' },
      'application/json',
    ],
  ])('%s', async (_, options, expected, contentType) => {
    await req.connect({ url: '/a', ...options })
    expect(seen).toMatchObject(expected)
    expect(seen.headers['content-type']).toBe(contentType ?? undefined)
    expect(seen.headers).toMatchObject({
      'x-requested-with': 'XMLHttpRequest',
      'accept-language': 'pt-BR',
      // Neither the device nor a proxy may answer from its cache.
      'cache-control': 'no-cache',
    })
  })

  it('an upload has a part for each element of a list', async () => {
    await req.connect({ url: '/a', file: true, data: { code: ['A', 'B'], name: 'ü' } })
    expect(seen.body.match(/name="code"/g)).toHaveLength(2)
    expect(seen.body).toContain('%C3%BC')
  })
})

describe('what counts as an answer', () => {
  // The type of `code` matters: the number 0 passes, the text "0" is refused. A `status` of 200
  // outweighs a `code` of 500, and `s` can say "ok" without any code.
  it.each([
    ['{"code":0}', true],
    ['{"code":"0"}', false],
    ['{"code":500,"status":200}', true],
    ['{"s":"ok"}', true],
    ['{"code":"401"}', false],
    ['{"code":500,"message":"No","msg":"hidden"}', false],
  ])('%s', async (text, isFine) => {
    answer = { text }
    // `msg` is not handed on to the caller, so the expected record goes without it; `message`
    // stays.
    const { msg: _, ...record } = JSON.parse(text)
    if (isFine) await expect(req.connect({ url: '/a' })).resolves.toEqual(record)
    else await expect(req.connect({ url: '/a' })).rejects.toEqual(record)
  })

  it.each([
    ['a web page', { text: '<!DOCTYPE html><p>Busy' }],
    ['broken JSON', { text: '{"code":' }],
    ['a bare text', { text: '"busy"' }],
    ['another status', { text: '{"code":200}', status: 502 }],
  ])('%s rejects with something to show', async (_, given) => {
    answer = given
    expect(await rejection({ url: '/a' })).toHaveProperty('message')
  })
})

it('a 401 ends the login, but not one made after the request', async () => {
  answer = { text: '{"code":401,"message":"Sign in"}' }
  Store.setLogin(true)
  expect(await rejection({ url: '/a' })).toEqual({ code: 401, message: 'Sign in' })
  expect(Store.login).toBe(false)

  // The delay lets the login below happen between the request and its 401.
  answer.after = 30
  const early = rejection({ url: '/a' })
  Store.setLogin(true)
  await early
  expect(Store.login).toBe(true)
})

it('the next user hears nothing of a refusal or time-out, but a user who has only signed out does', async () => {
  const refusal = { code: 500, message: 'Not now' }
  answer = { text: JSON.stringify(refusal), after: 60 }
  Store.setLogin(true)
  const late = rejection({ url: '/a' })
  Store.setLogin(false)
  expect(await late).toEqual(refusal)

  Store.setLogin(true)
  // One would be refused after 60 ms, the other times out after 30. Signing out and in again makes
  // both end with `LoginEnded`, whereas the sign-out alone above still let the refusal through.
  const others = [rejection({ url: '/a' }), rejection({ url: '/a', timeout: 0.03, animate: true })]
  Store.setLogin(false)
  Store.setLogin(true)
  for (const reason of await Promise.all(others)) expect(reason).toBeInstanceOf(LoginEnded)
  Store.setLogin(false)
})

it('a late answer changes nothing any more', async () => {
  answer = { text: '{"code":200}', after: 80 }
  const shown = rejection({ url: '/a', timeout: 0.02, animate: true })
  expect(Store.loading).toBe(true)
  // With `animate` the reason is a text to show, "request timed out"; the same time-out without it
  // gives undefined.
  expect(await shown).toBe('请求超时')
  expect(Store.loading).toBe(false)
  expect(await rejection({ url: '/a', timeout: 0.02 })).toBeUndefined()
})

it('lets go of a request at its time-out: one that still waited for a connection must never leave', async () => {
  answer = { text: '{"code":200}', after: 200 }
  // The time-out is in seconds: 0.1 leaves the request time to reach the server and renew
  // `hungUp`, yet ends well before the reply at 200 ms.
  await rejection({ url: '/a', timeout: 0.1 })
  expect(await hungUp).toBe(true)
})

it('a cancelled call says so', async () => {
  answer = { text: '{}', after: 80 }
  const cancel = new AbortController()
  const call = rejection({ url: '/a', signal: cancel.signal })
  // Aborts at 10 ms, long before the reply at 80, so the reason can't stem from an answer.
  setTimeout(() => cancel.abort(), 10)
  expect(await call).toEqual({ message: 'Aborted' })
})
