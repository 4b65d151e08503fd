import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import '@/core/numbers/builtinExtensions'
import { sameLogin } from '../sameLogin'
import type { ProductCharge, ProductConfig, Products } from './Item'

const { config, chargeUnit, getChargeUnit } = apiPaths.common
const configRetry = 3000
const feeRetry = 1000

type Answer<Value> = { data: { [name: string]: Value | null | undefined } }

/** Brings the products' configurations and fees in, however often a request fails. */
export class ProductLoader {
  constructor(
    private readonly products: Products,
    private readonly req: Req,
    /** Told the products whose configuration has arrived. */
    private readonly onLoaded: (names: string[]) => void,
  ) {}

  async load(names: string[]): Promise<void> {
    this.loadFees(names)
    await this.loadConfigs(names)
  }

  /** Users may have fees of their own, so the answer counts only for the login it was asked for. */
  async loadFees(names: string[]): Promise<void> {
    if (!names.length) return
    const isSameLogin = sameLogin()
    const code = names.join(';')
    const [url, data] = Store.login ? [chargeUnit, { code }] : [getChargeUnit, { code, brand: 'QZR' }]
    try {
      const answer = await this.req.connect<Answer<ProductCharge>>({ url, type: 'POST', file: true, data })
      if (!isSameLogin()) return
      for (const name of names) this.products[name]!.charge = answer.data[name] ?? undefined
    } catch {
      setTimeout(() => isSameLogin() && this.loadFees(names), feeRetry)
    }
  }

  private async loadConfigs(names: string[]): Promise<void> {
    if (!names.length) return
    let left = names
    try {
      const due = await names.filterPromise((name) => this.products[name]!.shouldUpdate)
      const { data } = await this.req.connect<Answer<Partial<ProductConfig>>>({
        url: config,
        type: 'POST',
        formData: true,
        data: { code: due.join(';') },
      })
      left = due.filter((name) => data[name])
      for (const name of left) this.products[name]!.setConfig(data[name]!)
      Storage.multiSet(left.map((name) => [name, JSON.stringify(data[name])])).catch(() => {})
      this.onLoaded(left)
    } catch {
      setTimeout(() => this.loadConfigs(left), configRetry)
    }
  }
}
