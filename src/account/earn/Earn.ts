import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import {
  type EarnAsset,
  type EarnOrder,
  earnAsset,
  earnOrder,
  type Interest,
  interest,
} from '@/core/net/api/earnAnswers'
import { apiPaths } from '@/core/net/apiPaths'
import type { ConnectOptions, Req } from '@/core/net/Req'

export type { EarnAsset, EarnOrder, Interest }

/** The coins that can be deposited, bought from providers and bought over the counter. */
type DepositMethods = { rechargeArray: string[]; banxaArray: string[]; c2cArray: string[] }

const coinCodes = is.rows(is.text)

function listOr<Item>(list: Item[] | undefined, complaint: string): Item[] {
  if (!list) throw new Error(complaint)
  return list
}

const valueOr = <Value>(settled: PromiseSettledResult<Value>, fallback: Value) =>
  settled.status === 'fulfilled' ? settled.value : fallback

/** The user's earn account: balances, running orders and their interest. */
export class Earn {
  /** A full reload or a transfer is under way; there is only one at a time. */
  isLoading = false
  userEarnAssetList: EarnAsset[] = []
  /** Whether that list is the server's, so that a coin which it leaves out has a balance of 0. */
  areAssetsKnown = false
  earnOrderCurrentList: EarnOrder[] = []
  interest?: Interest = undefined
  depositMethodDependencies: DepositMethods | null = null
  private readonly life = new Lifetime()

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life'>(this, {
      req: false,
      life: false,
      userEarnAssetList: observableRef,
      earnOrderCurrentList: observableRef,
      interest: observableRef,
      depositMethodDependencies: false,
    })
    this.updateData().catch(() => {})
  }

  /** Late responses are ignored after this. */
  dispose() {
    this.life.end()
  }

  get thirtyDaysInterest() {
    return this.interest?.d30Interest
  }

  get lastDayInterest() {
    return this.interest?.lastDayInterest
  }

  /** The balances by coin. */
  get indexedUserEarnAsset(): Record<string, EarnAsset> {
    // Of two records for a coin the first counts.
    return Object.fromEntries([...this.userEarnAssetList].reverse().map((asset) => [asset.currency, asset]))
  }

  getWalletSettingRecharge(): Promise<string[]> {
    return this.lookUp({ url: apiPaths.wallet.settingRecharge }, 'Invalid wallet settingRecharge.')
  }

  getPaymentConfig(): Promise<string[]> {
    const targets = is.mapped(is.record({ target: coinCodes }), ({ target }) => target)
    return this.lookUp({ url: apiPaths.payment.config }, 'Invalid payment config.', targets)
  }

  getOtcSupportAsset(): Promise<string[]> {
    return this.lookUp(
      { url: apiPaths.earn.otcSupportAsset, data: { flat: '' } },
      'Invalid otc support asset.',
    )
  }

  async updateUserEarnAssetList(): Promise<void> {
    try {
      const answer = is.record({ data: is.maybe(is.legible(is.rows(earnAsset))) })
      const { data } = await this.req.connect({ url: apiPaths.user.earnAssetList, answer })
      this.put({ userEarnAssetList: listOr(data, 'Invalid earnAssetList.'), areAssetsKnown: true })
    } catch (error) {
      this.put({ userEarnAssetList: [], areAssetsKnown: false })
      throw error
    }
  }

  async updateEarnOrderCurrentList(): Promise<void> {
    this.put({ earnOrderCurrentList: [] })
    const answer = is.record({ list: is.maybe(is.legible(is.rows(earnOrder))) })
    const { list } = await this.req.connect({ url: apiPaths.earn.order.currentList, answer })
    this.put({ earnOrderCurrentList: listOr(list, 'Invalid orderCurrentList.') })
  }

  async updateEarnInterest(): Promise<void> {
    this.put({ interest: undefined })
    const answer = is.record({ data: is.maybe(interest) })
    const { data } = await this.req.connect({ url: apiPaths.earn.interest, answer })
    this.put({ interest: data })
  }

  /** Loads the ways to deposit coins. A method whose request fails is not offered. */
  async updateDepositMethodDependencies(): Promise<void> {
    const [recharge, banxa, c2c] = await Promise.allSettled([
      this.getWalletSettingRecharge(),
      this.getPaymentConfig(),
      this.getOtcSupportAsset(),
    ])
    this.put({
      depositMethodDependencies: {
        rechargeArray: valueOr(recharge, []),
        banxaArray: valueOr(banxa, []),
        c2cArray: valueOr(c2c, []),
      },
    })
  }

  /** Reloads everything. Each part that loads is stored; the first failure is rethrown. */
  updateData(): Promise<void> {
    return this.alone(async () => {
      const parts = await Promise.allSettled([
        this.updateUserEarnAssetList(),
        this.updateEarnOrderCurrentList(),
        this.updateEarnInterest(),
        this.updateDepositMethodDependencies(),
      ])
      const failed = parts.find((part) => part.status === 'rejected')
      if (failed) throw failed.reason
    })
  }

  earnAssetTransferIn(currency: string, money: number | string) {
    return this.transfer(apiPaths.user.earnAssetTransferIn, currency, money)
  }

  earnAssetTransferOut(currency: string, money: number | string) {
    return this.transfer(apiPaths.user.earnAssetTransferOut, currency, money)
  }

  private transfer(url: string, currency: string, money: number | string): Promise<void> {
    return this.alone(async () => {
      await this.req.connect({ type: 'POST', url, data: { currency, money } })
    })
  }

  private async alone(work: () => Promise<void>): Promise<void> {
    if (this.isLoading) throw new Error('network busy.')
    this.put({ isLoading: true })
    try {
      await work()
    } finally {
      this.put({ isLoading: false })
    }
  }

  private async lookUp(request: ConnectOptions, complaint: string, list = coinCodes): Promise<string[]> {
    const answer = is.record({ ...is.envelope, data: is.maybe(list) })
    const { code, data } = await this.req.connect({ ...request, answer })
    return listOr(code === 200 ? data : undefined, complaint)
  }

  private put(values: Partial<Earn>) {
    if (!this.life.isOver) runInAction(() => Object.assign(this, values))
  }
}
