import type { Req } from '@/core/net/Req'
import { Store } from '@/core/Store'
import type { Quote } from '@/core/sockets/Quote'
import { background } from '@/core/timing/background'
import { Game } from './binary/Game'
import { MarginEngine } from './MarginEngine'
import { Data } from './rows/Data'
import { ownMoney } from './terms'

/** The margin engine on the user's own money, with the quote rows of its products and the binary options. */
export class CFD extends MarginEngine {
  readonly data: Data
  readonly game: Game
  /** Product name by its code on the quote channels. */
  readonly codeMap: { [contractCode: string]: string | undefined } = {}

  constructor(url: string, name: string, req: Req) {
    super(url, name, req, ownMoney)
    this.data = new Data(this.total, req)
    this.game = new Game(this.total, req)
  }

  protected override takeConfigs(names: string[]) {
    for (const name of names) this.codeMap[this.total[name]!.config.contractCode ?? ''] = name
    this.data.create(names)
    super.takeConfigs(names)
  }

  protected override takeRows(text?: string) {
    this.data.processing(text)
    super.takeRows(text)
  }

  protected override takeQuote(text?: string) {
    super.takeQuote(text)
    this.game.processing(text)
  }

  protected override finish(socket: Quote, hosts: string[]) {
    this.game.setQuoteDomain(hosts)
    this.data.getDailyQuotesData(Store.groupMap)
    this.game.start()
    super.finish(socket, hosts)
    // The open product's price may have come before the list, and on a quiet market no other follows.
    background.reaction(
      () => this.game.list,
      () => this.game.processing(socket.quote),
    )
  }
}
