import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { chargeAnswer } from '../../productAnswers'
import '@/core/numbers/builtinExtensions'
import { type Products, productConfig } from './Item'

const { config, chargeUnit, getChargeUnit } = apiPaths.common
const configRetry = 3000
const feeRetry = 1000

const configAnswer = is.data(is.filled(is.byKey(productConfig)))

/** Loads the products' configurations and fees, retrying until it succeeds. */
export class ProductLoader {
  private feeTurn = 0

  constructor(
    private readonly products: Products,
    private readonly req: Req,
    /** Called with the products whose configuration has arrived. */
    private readonly onLoaded: (names: string[]) => void,
  ) {}

  async load(names: string[]): Promise<void> {
    this.loadFees(names)
    await this.loadConfigs(names)
  }

  /** Users may have fees of their own, so a newer load replaces one that is still under way. */
  async loadFees(names: string[]): Promise<void> {
    if (!names.length) return
    const turn = ++this.feeTurn
    const code = names.join(';')
    const [url, data] = Store.login ? [chargeUnit, { code }] : [getChargeUnit, { code, brand: 'QZR' }]
    try {
      const answer = await this.req.connect({ url, type: 'POST', file: true, data, answer: chargeAnswer })
      if (turn !== this.feeTurn) return
      for (const name of names) this.products[name]!.charge = answer.data[name]
    } catch {
      background.later(() => turn === this.feeTurn && this.loadFees(names), feeRetry)
    }
  }

  private async loadConfigs(names: string[]): Promise<void> {
    if (!names.length) return
    let left = names
    try {
      const due = await names.filterPromise((name) => this.products[name]!.shouldUpdate)
      const { data } = await this.req.connect({
        url: config,
        type: 'POST',
        formData: true,
        data: { code: due.join(';') },
        answer: configAnswer,
      })
      left = due.filter((name) => data[name])
      for (const name of left) this.products[name]!.setConfig(data[name]!)
      Storage.multiSet(left.map((name) => [name, JSON.stringify(data[name])])).catch(() => {})
      this.onLoaded(left)
    } catch {
      background.later(() => this.loadConfigs(left), configRetry)
    }
  }
}
