/*
 * Turns the current ticket into an order object for the shared sending code, or into undefined
 * after a toast when a limit is broken. Nothing goes out here: the request starts when send is
 * called, and reload, empty and messageOf are callbacks for later.
 */
import i18next from 'i18next'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { account } from '@/models/margin/account'
import { type Order, outcomeLog } from '../../shared/sendOrder'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { SheetOptions } from '../SheetOptions'
import { trackerOf } from '../trackerOf'

/** The bet that the ticket holds. A stake outside the product's limits is refused here. */
export function betOf(isUp: boolean): Order | undefined {
  const { brokenLimit: limit, tradeAmount: stake } = SheetOptions
  if (limit) return void toastMsgShow(`${i18next.t(`productInfoKey.${limit.name}Margin`)}: ${limit.amount}`)
  return {
    price: trackerOf(BinaryPanel.panel)?.price,
    amount: stake,
    isPriceOld: !Core.Launcher.cfd.hasLivePrices,
    keepsFigures: true,
    // Passes on only the side: the request is made from what SheetOptions holds at that moment,
    // not from the amount above.
    send: () => SheetOptions.submitTrade(isUp),
    messageOf: () => i18next.t('tradeSheet.options.submitOrderSuccess'),
    reload() {
      account.refresh()
      Core.Launcher.game.refreshPosition()
    },
    empty: () => SheetOptions.setTradeAmount(''),
    log: outcomeLog('binaryTrade'),
  }
}
