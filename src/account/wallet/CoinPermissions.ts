/*
 * Sends three independent requests for lists of coin codes and sets the matching mark on the
 * record of each code. `Wallet` calls `load` once its new records are in place. Marks are only
 * switched on here, never off, and USDT becomes buyable without a request.
 */
import type { Lifetime } from '@/core/loading/Lifetime'
import { Loader } from '@/core/loading/Loader'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import type { Currency } from './Currency'

const { wallet } = apiPaths

/** Asks which coins can be deposited, withdrawn and sent, and marks their records. */
export class CoinPermissions {
  readonly recharge
  readonly withdraw
  readonly transfer

  constructor(
    private readonly req: Req,
    private readonly life: Lifetime,
    private readonly coins: () => Record<string, Currency>,
  ) {
    this.recharge = this.loader(wallet.settingRecharge, (coin) => coin.updateRechargeAble())
    this.withdraw = this.loader(wallet.settingWithdraw, (coin) => coin.updateWithdrawAble())
    this.transfer = this.loader(wallet.settingTransfer, (coin) => coin.updateTransferAble())
  }

  /** Call it when the coins are there. */
  load() {
    for (const permission of [this.recharge, this.withdraw, this.transfer]) permission.load()
    this.coins().USDT?.updateBuyAble()
  }

  private loader(url: string, allow: (coin: Currency) => void) {
    return new Loader({
      ask: () => this.req.connect({ url, answer: is.data(is.rows(is.key)) }),
      take: ({ data }) => {
        for (const code of data) {
          // Looked up when the answer arrives, so the marks land on the records in use by then;
          // codes without a record are skipped.
          const coin = this.coins()[code]
          if (coin) allow(coin)
        }
      },
      // Without records an answer would have nothing to mark.
      isWanted: () => Object.keys(this.coins()).length > 0,
      life: this.life,
    })
  }
}
