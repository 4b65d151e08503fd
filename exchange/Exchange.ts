import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { PrivateChannel } from './channels/PrivateChannel'
import { QuoteChannel } from './channels/QuoteChannel'
import { takeSockets } from './channels/sockets'
import { AlertDesk } from './desks/AlertDesk'
import { BinaryDesk } from './desks/BinaryDesk'
import { Content } from './desks/Content'
import { EarnDesk } from './desks/EarnDesk'
import { Feeds } from './desks/feeds/Feeds'
import { MarginDesk } from './desks/MarginDesk'
import { PerpetualDesk } from './desks/PerpetualDesk'
import { SpotDesk } from './desks/SpotDesk'
import { Faults } from './Faults'
import { families } from './families'
import { parseFields, Refusal, readBody } from './http'
import { Hours } from './market/Hours'
import { Market } from './market/Market'
import { type Call, findRoute, Page, type Routes } from './routes'
import { serveApp } from './serveApp'
import { translate } from './translate'
import { Users } from './Users'

export type Options = {
  /** 0 takes a free port. */
  port?: number
  /** The address to listen on. By default only localhost can connect. */
  host?: string
  seed?: number
  /** Milliseconds between market ticks. With 0 the market moves only when `tick` is called. */
  pace?: number
  /**
   * Closes futures and currencies at the weekend. Tests leave it off, so that they behave the same on every
   * day.
   */
  hasWeekends?: boolean
  /** Common messages come in the language of the request. Tests leave this out, and read them in English. */
  translates?: boolean
  /** Folder of the built web app. */
  app?: string
  /** Prints what a person at the console needs to see, such as codes that would go out by e-mail. */
  say?: (line: string) => void
}

/** The whole exchange on one port: REST, the quote channels, the private channel and the built web app. */
export class Exchange {
  readonly faults = new Faults()
  readonly users = new Users()
  readonly market: Market
  readonly quotes = new QuoteChannel(this)
  readonly messages = new PrivateChannel(this)
  readonly spot = new SpotDesk(this)
  readonly margin = new MarginDesk(this)
  readonly binary = new BinaryDesk(this)
  readonly perpetual = new PerpetualDesk(this)
  readonly earn = new EarnDesk(this)
  readonly alerts = new AlertDesk(this)
  readonly content = new Content(this)
  readonly feeds = new Feeds(this)
  readonly say: (line: string) => void
  private readonly routes: Routes
  private readonly server: Server
  private readonly timer?: ReturnType<typeof setInterval>

  readonly translate = (language: string, message: string) =>
    this.options.translates ? translate(language, message) : message

  private constructor(private readonly options: Options) {
    this.say = options.say ?? (() => {})
    this.market = new Market(options.seed ?? 1, new Hours(options.hasWeekends), options.pace || undefined)
    this.routes = families(this)
    this.server = createServer((request, response) =>
      // For example, a malformed URL.
      this.answer(request, response).catch(() => response.writeHead(400).end()),
    )
    // An idle connection that the server closes can take a request with it, when a busy test sends at that moment.
    this.server.keepAliveTimeout = 0
    takeSockets(this.server, this)
    if (options.pace) this.timer = setInterval(() => this.tick(), options.pace)
  }

  static async start(options: Options = {}) {
    const exchange = new Exchange(options)
    await new Promise<void>((resolve, reject) => {
      exchange.server.once('error', reject)
      exchange.server.listen(options.port ?? 0, options.host ?? '127.0.0.1', resolve)
    })
    return exchange
  }

  get port() {
    return (this.server.address() as AddressInfo).port
  }

  get url() {
    return `http://127.0.0.1:${this.port}`
  }

  /** Advances the markets by one tick. */
  tick(now = Date.now()) {
    const moved = this.market.tick(now)
    for (const desk of [this.spot, this.margin, this.binary, this.perpetual, this.earn]) desk.tick(now)
    this.alerts.tick(now)
    this.quotes.publish(moved, now)
  }

  async stop() {
    clearInterval(this.timer)
    this.quotes.dropSockets()
    this.messages.dropSockets()
    this.server.closeAllConnections()
    await new Promise((resolve) => this.server.close(resolve))
  }

  private async answer(request: IncomingMessage, response: ServerResponse) {
    const [path = '/', search = ''] = (request.url ?? '/').split(/\?(.*)/s)
    const origin = request.headers.origin
    if (origin && /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin)) {
      // The development server serves the app from another port of this machine.
      response.setHeader('Access-Control-Allow-Origin', origin)
      response.setHeader('Access-Control-Allow-Credentials', 'true')
      response.setHeader(
        'Access-Control-Allow-Headers',
        request.headers['access-control-request-headers'] ?? '',
      )
      response.setHeader('Access-Control-Allow-Methods', 'GET, POST, DELETE')
    }
    if (request.method === 'OPTIONS') return response.writeHead(204).end()
    if (this.faults.delay) await new Promise((resolve) => setTimeout(resolve, this.faults.delay))
    const line = `${request.method} ${path}`
    const fault = this.faults.refusalFor(line)
    if (fault) return response.writeHead(fault.status ?? 200).end(fault.text ?? '')
    const found = findRoute(this.routes, request.method ?? 'GET', path)
    if (!found) {
      if (this.options.app && request.method === 'GET') return serveApp(this.options.app, path, response)
      return response
        .writeHead(404, { 'Content-Type': 'text/plain' })
        .end('This is the stand-in exchange. You can reach it, but it has no page at this address.')
    }
    const session = this.users.session(/\bYVSESSION=(\w+)/.exec(request.headers.cookie ?? '')?.[1])
    response.setHeader('Set-Cookie', `YVSESSION=${session.id}; Path=/; HttpOnly; SameSite=Lax`)
    const language = request.headers['accept-language'] ?? 'en-US'
    let reply: Page
    try {
      // A query may end in the lone "?" of a request without fields.
      const query = parseFields(search.replace(/\?$/, ''))
      const call: Call = {
        ...(await readBody(request)),
        path,
        query,
        rest: found.rest,
        session,
        user: session.user,
        language,
        headers: request.headers,
      }
      const answer = await found.handler(call)
      // The exchange's web pages identify the user by this cookie.
      const token = `TOKEN=${session.user?.token ?? ''}; Path=/; SameSite=Lax`
      response.appendHeader('Set-Cookie', token)
      reply = answer instanceof Page ? answer : json({ code: 200, message: 'success', ...answer })
    } catch (error) {
      if (!(error instanceof Refusal)) this.say(`${request.method} ${path}: ${(error as Error).stack}`)
      const { code = 500, more = {} } = error as Partial<Refusal>
      reply = json({ code, message: this.translate(language, (error as Error).message), ...more })
    }
    if (await this.faults.delivers(line))
      response.writeHead(200, { 'Content-Type': reply.type }).end(reply.body)
    else breakOff(response)
  }
}

const json = (answer: unknown) => new Page('application/json;charset=utf-8', JSON.stringify(answer))

/** A browser repeats a request by itself when the connection ends before the first byte, so some bytes are sent. */
function breakOff(response: ServerResponse) {
  response.removeHeader('Set-Cookie')
  response.writeHead(200, { 'Content-Length': 100 }).write('{', () => response.destroy())
}
