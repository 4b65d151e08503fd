import { Core } from '@/core/Core'
import { type Outcome, sendMoney } from '@/core/net/sendMoney'
import { background } from '@/core/timing/background'
import { toastDone } from '@/core/toasts/toastDone'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Order as SpotOrders } from '@/models/spot/Order'
import { closedMarkets } from './closedMarkets'
import type { DetailFlag } from './DetailFlag'
import { perpetualCloseRequest } from './perpetualCloseRequest'

export type Translate = (key: string, values?: Record<string, string>) => string
export type SpotRevokeInfo = Parameters<SpotOrders['revoke']>[0]
type Operation = {
  send: () => Promise<unknown>
  /** Called when no response arrives: reloads the data that shows whether the request went through. */
  reload: () => unknown
  onDone?: () => void
  onSettled?: () => void
  /** The request ends one order or position, whose row stays until the list has reloaded. */
  isFinal?: boolean
}

/** Longer than any list takes to drop a row. What is still open then can be closed again. */
export const staleRowTime = 10_000
const marketClosed = 'tradeSheet.contract.disableCloseAtMarketClosed'

const reloadBalance = () => Core.Launcher.user.user?.keepUpdate()
const reloadSpot = () => Promise.all([Core.Launcher.spot.order.load(), reloadBalance()])
const reloadPerpetual = () => Core.Launcher.perpetual.updateOrderPosition()

/** Callers read an empty result as success, but a time-out rejects with undefined. */
function failureOf(outcome: Outcome<unknown>): unknown {
  if (outcome.status === 'done') return undefined
  return (outcome.status === 'refused' && outcome.failure) || new Error('No answer')
}

/**
 * Closes positions and cancels orders, and shows the result to the user. Every operation resolves with
 * undefined on success, or with the failure. A repeated call joins the one that is still running.
 */
export class CloseRequests {
  private readonly running = new Map<string, Promise<unknown>>()

  constructor(
    private readonly margin: () => MarginEngine,
    private readonly marginDetails: DetailFlag,
    /** The id of the margin position or order that the detail page shows. */
    private readonly shownId: () => string | undefined,
  ) {}

  closeMargin(id: string, t: Translate) {
    return this.once(`close margin ${id}`, {
      isFinal: true,
      send: () => this.margin().position.close(id),
      reload: this.reloadMargin,
      onDone: () => this.leaveMarginDetails(id, t('tradeSheet.margin.closeSuccess')),
    })
  }

  async cancelMargin(id: string, t: Translate) {
    // Simulated money has no pending orders.
    if (this.margin().terms.isSimulated) return undefined
    return this.once(`cancel margin ${id}`, {
      isFinal: true,
      send: () => this.margin().order.revoke(id),
      reload: this.reloadMargin,
      onDone: () => this.leaveMarginDetails(id, t('tradeSheet.margin.cancelSuccess')),
    })
  }

  /** Shows a message when the markets of all margin positions are closed. */
  refuseWhileAllClosed(t: Translate) {
    const { count, names } = closedMarkets(this.margin())
    const isRefused = count === this.margin().position.list.length
    if (isRefused) toastMsgShow(t(marketClosed, { name: names }))
    return isRefused
  }

  /**
   * Positions in closed markets are sent too. The exchange keeps them open, so those markets are listed
   * afterwards.
   */
  closeAllMargin(t: Translate, { wasAsked }: { wasAsked: boolean }) {
    const { count, names } = closedMarkets(this.margin())
    return this.once('close all margin', {
      send: () => this.margin().position.closeAll(),
      reload: this.reloadMargin,
      onDone: () => {
        if (count) toastMsgShow(t(marketClosed, { name: names }))
        else if (wasAsked) toastDone(t('tradeSheet.margin.closeSuccess'))
        else toastMsgShow(t('tradeSheet.contract.DeleteSuccess'))
      },
    })
  }

  cancelSpot(order: SpotRevokeInfo, t: Translate) {
    return this.once(`cancel spot ${order.orderId}`, {
      isFinal: true,
      send: () => Core.Launcher.spot.order.revoke(order),
      reload: reloadSpot,
      onDone: () => {
        toastDone(t('tradeSheet.spot.revokeSuccess'))
        reloadBalance()
      },
    })
  }

  // The perpetual engine shows the success toast itself, when the private channel reports the result.

  cancelPerpetual(orderId: string, onSettled: () => void) {
    const { order } = Core.Launcher.perpetual
    const found = order.data.find((row) => String(row.orderId) === String(orderId))
    return this.once(`cancel perpetual ${orderId}`, {
      isFinal: true,
      send: () => order.revoke({ orderId, symbol: found?.symbol ?? '', orderType: found?.orderType ?? '' }),
      reload: reloadPerpetual,
      onSettled,
    })
  }

  cancelAllPerpetual() {
    return this.once('cancel all perpetual', {
      send: () => Core.Launcher.perpetual.order.revokeAll(),
      reload: reloadPerpetual,
    })
  }

  closePerpetual(positionId: string, onSettled: () => void) {
    const { perpetual } = Core.Launcher
    return this.once(`close perpetual ${positionId}`, {
      send: () => perpetual.position.revoke(perpetualCloseRequest(perpetual, positionId)),
      reload: reloadPerpetual,
      onSettled,
    })
  }

  closeAllPerpetual() {
    const { perpetual } = Core.Launcher
    return this.once('close all perpetual', {
      send: () => perpetual.position.revokeAll(),
      reload: reloadPerpetual,
      onDone: () => {
        perpetual.positionHistory.refreshList()
        reloadPerpetual()
      },
    })
  }

  private readonly reloadMargin = () => {
    this.margin().position.refresh()
    return reloadBalance()
  }

  /** By now the user may be looking at another position. */
  private leaveMarginDetails(id: string, message: string) {
    toastDone(message)
    if ((this.shownId() ?? id) === id) this.marginDetails.setShowDetails(false)
  }

  private once(key: string, operation: Operation) {
    const result = this.running.get(key) ?? this.run(key, operation)
    this.running.set(key, result)
    result.then(operation.onSettled)
    return result
  }

  private async run(key: string, { send, reload, onDone, isFinal }: Operation) {
    const outcome = await sendMoney(send, { reload })
    const forget = () => this.running.delete(key)
    if (outcome.status === 'done' && isFinal) background.later(forget, staleRowTime)
    else forget()
    if (outcome.status === 'done') onDone?.()
    return failureOf(outcome)
  }
}
