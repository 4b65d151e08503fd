import { App } from '@/account/App'
import { ThirdParty } from '@/account/ThirdParty'
import { UserSystem } from '@/account/UserSystem'
import { CFD } from '@/models/margin/CFD'
import { DemoCFD } from '@/models/margin/demo/DemoCFD'
import { PERPETUAL } from '@/models/perpetual/PERPETUAL'
import { SPOT } from '@/models/spot/SPOT'
import { Core } from '../Core'
import { Brand } from '../config/Brand'
import { type InitialConfig, initialConfig } from '../engine/InitialConfig'
import { repeatNow, retryLater } from '../loading/retries'
import { api } from '../net/api/api'
import { apiPaths } from '../net/apiPaths'
import type { Req } from '../net/Req'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { PerpetualMessager } from '../sockets/PerpetualMessager'
import { Quote } from '../sockets/Quote'
import { background } from '../timing/background'

type Toast = (message: string, ...rest: never[]) => void

type StartOptions = {
  /** The first stage starts the margin engine, the session and the third-party data. */
  cfd?: boolean
  /** The second stage starts the other engines. */
  spot?: boolean
  perpetual?: boolean
  isNoCfd?: boolean
  perpetualMssagerDomainList?: string[]
  /** Whether the positions sheet shows perpetual futures. */
  isPerpetualPanel?: () => boolean
  toastMsgShow?: Toast
  toastWithIcon?: Toast
  t?: (key: string) => string
}

const configRetry = 1000
const startRetry = 800

/** Owns every product engine, the account and content stores and the connections, and starts them in two stages. */
export class Launcher {
  readonly api = api
  readonly cfd: CFD
  readonly spot: SPOT
  readonly game: CFD['game']
  readonly perpetual: PERPETUAL
  readonly demo: { cfd: DemoCFD }
  readonly user: UserSystem
  readonly thirdParty: ThirdParty
  readonly app: App
  /** The margin engine's, from the first stage. It stays open in the background. */
  private socketCfd?: Quote
  private socket?: Quote
  private socketSwap?: Quote
  private socketMessager?: PerpetualMessager
  private commom?: InitialConfig

  constructor(private readonly req: Req) {
    const { initial } = apiPaths.common
    this.cfd = new CFD(initial, 'cfd', req)
    this.spot = new SPOT(initial, 'spot', req)
    this.game = this.cfd.game
    this.perpetual = new PERPETUAL(initial, 'perpetual', req)
    this.demo = { cfd: new DemoCFD(initial, 'cfd', req) }
    this.user = new UserSystem(req)
    this.thirdParty = new ThirdParty(req)
    this.app = new App(req)
  }

  start(options: StartOptions) {
    // Not with the engines, which wait for the configuration: without it, too, the app must know its user.
    if (!options.isNoCfd) this.user.start()
    return this.setCommon(options)
  }

  /** Loads the initial configuration, retrying until it succeeds, and starts the engines. */
  async setCommon(options: StartOptions): Promise<void> {
    try {
      const data = { _: Date.now() }
      const common = await this.req.connect({
        url: apiPaths.common.initial,
        data,
        timeout: 10,
        answer: initialConfig,
      })
      this.commom = common
      // The servers answer: whoever waits to repeat a request does so now.
      repeatNow()
      Brand.setData(common.brand)
      this.appStart(options)
    } catch {
      retryLater(configRetry, () => this.setCommon(options))
    }
  }

  appStart(options: StartOptions) {
    return this.optionStart(options)
  }

  /** Launches the engines of one stage without waiting for them; each retries its own failures. */
  async optionStart(options: StartOptions = { cfd: true }) {
    const opened: (Quote | PerpetualMessager)[] = []
    try {
      this.launch(options, opened)
    } catch {
      // Usually the configuration has not loaded yet. Close this attempt's sockets before the next attempt.
      for (const socket of opened) socket.end()
      Store.setLoading(false)
      background.later(() => this.appStart(options), startRetry)
    }
  }

  async appStart_fetchCoinList(): Promise<void> {
    await this.app.start()
  }

  /** The app goes to the background: polling pauses, frames are dropped, the sockets reconnect. */
  close() {
    for (const list of [this.cfd.position, this.cfd.record, this.cfd.order, this.game]) list.inactive()
    this.perpetual.openTimer(false)
    for (const list of [this.demo.cfd.position, this.demo.cfd.record]) list.inactive()
    Storage.setIsInBackground(true)
    const { sockets } = this
    if (sockets.every(Boolean)) for (const socket of sockets) socket?.close()
  }

  reStart() {
    // What has queued up on them while the device slept is old.
    for (const socket of this.sockets) socket?.close()
    Storage.setIsInBackground(false)
    for (const socket of [this.socketCfd, ...this.sockets]) socket?.reconnect()
  }

  /**
   * Permanently stops the engines, connections and requests, as a process exit would. The user stays signed
   * in.
   */
  stop() {
    background.end()
    this.user.stop()
  }

  reloadWallet() {
    this.user.reloadWallet()
  }

  private get sockets() {
    return [this.socket, this.socketSwap, this.socketMessager]
  }

  private launch(options: StartOptions, opened: (Quote | PerpetualMessager)[]) {
    const common = this.commom
    if (!common) throw new Error('No configuration yet')
    const [hosts, swapHosts] = common.quoteDomainList
    const connect = <Channel extends Quote | PerpetualMessager>(channel: Channel) => {
      opened.push(channel)
      background.keep(() => channel.end())
      return channel
    }
    const quotes = connect(new Quote({ key: 'qts', url: [...hosts!] }))
    const swap = options.perpetual && connect(new Quote({ key: 'swap', url: [...swapHosts!] }))
    const messager =
      swap &&
      connect(
        new PerpetualMessager({
          key: 'messager',
          url: options.perpetualMssagerDomainList ?? [],
          isPerpetualPanel: options.isPerpetualPanel,
        }),
      )

    if (options.cfd) this.cfd.start(hosts!, common, quotes)
    if (options.spot) this.spot.start(hosts!, common, quotes)
    if (swap && messager) {
      const { toastMsgShow, toastWithIcon, t } = options
      this.perpetual.start(common, swap, messager, toastMsgShow, toastWithIcon, t)
      this.socketSwap = swap
      this.socketMessager = messager
    }
    if (options.isNoCfd) this.demo.cfd.start(hosts!, common, quotes)
    else this.thirdParty.start()
    if (options.isNoCfd) this.appStart_fetchCoinList()
    if (options.cfd) this.socketCfd = quotes
    else this.socket = quotes
  }
}

export const launch = () => {
  const launcher = new Launcher(Core.Req)
  Core.install(launcher)
  return launcher
}
