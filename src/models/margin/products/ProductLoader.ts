import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { sleeplessTime } from '@/core/timing/sleeplessTime'
import { whileInFront } from '@/core/timing/whileInFront'
import { chargeAnswer } from '../../productAnswers'
import '@/core/numbers/builtinExtensions'
import { type Products, productConfig } from './Item'

const { config, chargeUnit, getChargeUnit } = apiPaths.common

/** Milliseconds. Trading hours change, and futures go on to the next month. */
const configLifetime = 3_600_000
const configAnswer = is.data(is.filled(is.byKey(productConfig)))

/** Loads the configurations and fees of an engine's products. */
export class ProductLoader {
  private names: string[] = []
  private configuredAt = sleeplessTime()
  /** The products' fees, which every order names. */
  readonly fees = new Loader({
    ask: () => {
      const code = this.names.join(';')
      const [url, data] = Store.login ? [chargeUnit, { code }] : [getChargeUnit, { code, brand: 'QZR' }]
      return this.req.connect({ url, type: 'POST', file: true, data, answer: chargeAnswer })
    },
    take: ({ data }) => {
      for (const name of this.names) this.products[name]!.charge = data[name]
    },
    isWanted: () => this.names.length > 0,
  })
  private readonly configs = new Loader({
    ask: async () => {
      const due = await this.names.filterPromise((name) => this.products[name]!.shouldUpdate)
      const data = { code: due.join(';') }
      return this.req.connect({ url: config, type: 'POST', formData: true, data, answer: configAnswer })
    },
    take: ({ data }) => {
      this.configuredAt = sleeplessTime()
      const known = this.names.filter((name) => data[name])
      for (const name of known) this.products[name]!.setConfig(data[name]!)
      // Nothing reads the stored copies yet, so a full storage does no harm.
      Storage.multiSet(known.map((name) => [name, JSON.stringify(data[name])])).catch(() => {})
      this.onLoaded(known)
    },
    isWanted: () => this.names.length > 0,
  })

  constructor(
    private readonly products: Products,
    private readonly req: Req,
    /** Called with the products whose configuration has arrived. */
    private readonly onLoaded: (names: string[]) => void,
  ) {
    background.keep(
      whileInFront((isReturn) => {
        if (isReturn && sleeplessTime() - this.configuredAt > configLifetime) this.configs.reload()
      }),
    )
  }

  /** Resolves after the first try for the configurations. */
  load(names: string[]): Promise<void> {
    this.names = names
    this.loadFees()
    return this.configs.load()
  }

  /** Users may have fees of their own. */
  loadFees() {
    this.fees.forget()
    this.fees.load()
  }
}
