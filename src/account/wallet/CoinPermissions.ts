import { runInAction } from 'mobx'
import type { Lifetime } from '@/core/loading/Lifetime'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import { Lock } from '../Lock'
import type { Currency } from './Currency'

const { wallet } = apiPaths
const retryWait = 100000

type Coins = Record<string, Currency>
/** The request for the coins that have a permission, and how to mark one of them. */
type Permission = { request: Lock<[], { data: string[] }>; allow: (coin: Currency) => void }

/** Asks which coins can be deposited, withdrawn, sent and bought, and marks their records. */
export class CoinPermissions {
  private readonly permissions: Record<string, Permission>

  constructor(
    req: Req,
    private readonly life: Lifetime,
  ) {
    const listedAt = (url: string) =>
      new Lock({
        func: () => req.connect({ url, answer: is.data(is.rows(is.key)) }),
        cache: true,
        round: 300,
      })
    this.permissions = {
      recharge: { request: listedAt(wallet.settingRecharge), allow: (coin) => coin.updateRechargeAble() },
      withdraw: { request: listedAt(wallet.settingWithdraw), allow: (coin) => coin.updateWithdrawAble() },
      transfer: { request: listedAt(wallet.settingTransfer), allow: (coin) => coin.updateTransferAble() },
    }
  }

  load(coins: Coins) {
    for (const name of Object.keys(this.permissions)) this.loadOne(name, coins)
    coins.USDT?.updateBuyAble()
  }

  private async loadOne(name: string, coins: Coins): Promise<void> {
    const { request, allow } = this.permissions[name]!
    try {
      const { data } = await request.req()
      if (this.life.isOver) return
      runInAction(() => {
        for (const code of data) if (coins[code]) allow(coins[code])
      })
    } catch {
      this.life.later(name, retryWait, () => this.loadOne(name, coins))
    }
  }
}
