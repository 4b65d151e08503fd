import { makeAutoObservable, observableRef } from 'mobx'
import { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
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
import { Store } from '@/core/Store'

export type { Interest }

/** The coins that can be deposited, bought from providers and bought over the counter. */
type DepositMethods = { rechargeArray: string[]; banxaArray: string[]; c2cArray: string[] }

const coinCodes = is.rows(is.text)

function listOr<Item>(list: Item[] | undefined, complaint: string): Item[] {
  if (!list) throw new Error(complaint)
  return list
}

/** For callers that want to hear of a failure. The store itself keeps what it has, and goes on asking. */
async function rethrow(reload: Promise<unknown>, parts: Pick<Loader<unknown>, 'hasFailed' | 'failure'>[]) {
  await reload
  const failed = parts.find(({ hasFailed }) => hasFailed)
  if (failed) throw failed.failure
}

/** The user's earn account: balances, running orders and their interest. */
export class Earn {
  /** A transfer is under way; there is only one at a time. */
  isLoading = false
  userEarnAssetList: EarnAsset[] = []
  earnOrderCurrentList: EarnOrder[] = []
  interest?: Interest = undefined
  depositMethodDependencies: DepositMethods | null = null
  private readonly life = new Lifetime()

  // What the fields above hold is known as soon as these are.
  readonly balances = this.part({
    ask: async () => {
      const answer = is.record({ data: is.maybe(is.legible(is.rows(earnAsset))) })
      const { data } = await this.req.connect({ url: apiPaths.user.earnAssetList, answer })
      return listOr(data, 'Invalid earnAssetList.')
    },
    take: (list) => {
      this.userEarnAssetList = list
    },
  })
  readonly orders = this.part({
    ask: async () => {
      const answer = is.record({ list: is.maybe(is.legible(is.rows(earnOrder))) })
      const { list } = await this.req.connect({ url: apiPaths.earn.order.currentList, answer })
      return listOr(list, 'Invalid orderCurrentList.')
    },
    take: (list) => {
      this.earnOrderCurrentList = list
    },
  })
  readonly earnings = this.part({
    ask: () =>
      this.req.connect({ url: apiPaths.earn.interest, answer: is.record({ data: is.maybe(interest) }) }),
    take: ({ data }) => {
      this.interest = data
    },
  })
  readonly depositMethods = [
    this.depositMethod('rechargeArray', () => this.getWalletSettingRecharge()),
    this.depositMethod('banxaArray', () => this.getPaymentConfig()),
    this.depositMethod('c2cArray', () => this.getOtcSupportAsset()),
  ]

  constructor(private readonly req: Req) {
    makeAutoObservable<this, 'req' | 'life'>(this, {
      req: false,
      life: false,
      balances: false,
      orders: false,
      earnings: false,
      depositMethods: false,
      userEarnAssetList: observableRef,
      earnOrderCurrentList: observableRef,
      interest: observableRef,
      depositMethodDependencies: observableRef,
    })
    this.refresh()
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

  /** How much of a coin can be moved or lent out. Undefined while it is unknown. */
  available(coin: string): number | undefined {
    const asset = this.indexedUserEarnAsset[coin]
    // A coin that the balances leave out is one that the account doesn't hold.
    return asset || !this.balances.isKnown ? asset?.money : 0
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

  updateUserEarnAssetList(): Promise<void> {
    return rethrow(this.balances.reload(), [this.balances])
  }

  updateEarnOrderCurrentList(): Promise<void> {
    return rethrow(this.orders.reload(), [this.orders])
  }

  updateEarnInterest(): Promise<void> {
    return rethrow(this.earnings.reload(), [this.earnings])
  }

  async updateDepositMethodDependencies(): Promise<void> {
    await Promise.all(this.depositMethods.map((method) => method.reload()))
  }

  /** Asks for everything again. */
  async refresh(): Promise<void> {
    const { balances, orders, earnings, depositMethods } = this
    await Promise.all([balances, orders, earnings, ...depositMethods].map((part) => part.reload()))
  }

  /** The same, but rejects with the first failure. Deposit methods are a side matter. */
  updateData(): Promise<void> {
    return rethrow(this.refresh(), [this.balances, this.orders, this.earnings])
  }

  earnAssetTransferIn(currency: string, money: number | string) {
    return this.transfer(apiPaths.user.earnAssetTransferIn, currency, money)
  }

  earnAssetTransferOut(currency: string, money: number | string) {
    return this.transfer(apiPaths.user.earnAssetTransferOut, currency, money)
  }

  private async transfer(url: string, currency: string, money: number | string): Promise<void> {
    if (this.isLoading) throw new Error('network busy.')
    this.setIsLoading(true)
    try {
      await this.req.connect({ type: 'POST', url, data: { currency, money } })
    } finally {
      this.setIsLoading(false)
    }
  }

  private setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }

  private async lookUp(request: ConnectOptions, complaint: string, list = coinCodes): Promise<string[]> {
    const answer = is.record({ ...is.envelope, data: is.maybe(list) })
    const { code, data } = await this.req.connect({ ...request, answer })
    return listOr(code === 200 ? data : undefined, complaint)
  }

  private depositMethod(name: keyof DepositMethods, ask: () => Promise<string[]>) {
    const take = (coins: string[]) => {
      const known = this.depositMethodDependencies ?? { rechargeArray: [], banxaArray: [], c2cArray: [] }
      this.depositMethodDependencies = { ...known, [name]: coins }
    }
    return this.part({ ask, take })
  }

  private part<Answer>(load: { ask: () => Promise<Answer>; take: (answer: Answer) => void }) {
    return new Loader({ ...load, life: this.life, isWanted: () => Store.login })
  }
}
