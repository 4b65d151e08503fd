import { Core } from '@/core/Core'
import { type Outcome, sendMoney } from '@/core/net/sendMoney'
import { toastDone } from '@/core/toasts/toastDone'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Order as SpotOrders } from '@/models/spot/Order'
import { closedMarkets } from './closedMarkets'
import type { DetailFlag } from './DetailFlag'
import { perpetualCloseRequest } from './perpetualCloseRequest'

export type Translate = (key: string, values?: Record<string, string>) => string
export type SpotRevokeInfo = Parameters<SpotOrders['revoke']>[0]
type Act = {
  send: () => Promise<unknown>
  /** Loads what would show whether it went through, when no answer comes. */
  reload: () => unknown
  onDone?: () => void
  onSettled?: () => void
}

const marketClosed = 'tradeSheet.contract.disableCloseAtMarketClosed'

const reloadBalance = () => Core.Launcher.user.user?.keepUpdate()
const reloadPerpetual = () => Core.Launcher.perpetual.updateOrderPosition()

/** Callers read an empty result as success, and a time-out fails with nothing. */
function failureOf(outcome: Outcome<unknown>): unknown {
  if (outcome.status === 'done') return undefined
  return (outcome.status === 'refused' && outcome.failure) || new Error('No answer')
}

/**
 * Closes positions and cancels orders, and tells the user how it went. Every operation resolves with nothing when it
 * went through and else with the failure. While one runs, asking for the same again joins it.
 */
export class CloseRequests {
  private readonly running = new Map<string, Promise<unknown>>()

  constructor(
    private readonly margin: () => MarginEngine,
    private readonly marginDetails: DetailFlag,
  ) {}

  closeMargin(id: string, t: Translate) {
    return this.once(`close margin ${id}`, {
      send: () => this.margin().position.close(id),
      reload: this.reloadMargin,
      onDone: () => this.leaveMarginDetails(t('tradeSheet.margin.closeSuccess')),
    })
  }

  async cancelMargin(id: string, t: Translate) {
    // Simulated money has no pending orders.
    if (this.margin().terms.isSimulated) return undefined
    return this.once(`cancel margin ${id}`, {
      send: () => this.margin().order.revoke(id),
      reload: this.reloadMargin,
      onDone: () => this.leaveMarginDetails(t('tradeSheet.margin.cancelSuccess')),
    })
  }

  /** Says so when the market of every margin position is closed. */
  refuseWhileAllClosed(t: Translate) {
    const { count, names } = closedMarkets(this.margin())
    const isRefused = count === this.margin().position.list.length
    if (isRefused) toastMsgShow(t(marketClosed, { name: names }))
    return isRefused
  }

  /** Positions in closed markets are sent too. The exchange keeps them, so their markets are named afterwards. */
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
      send: () => Core.Launcher.spot.order.revoke(order),
      reload: reloadBalance,
      onDone: () => {
        toastDone(t('tradeSheet.spot.revokeSuccess'))
        reloadBalance()
      },
    })
  }

  // The perpetual engine tells of a success itself, when the private channel reports it.

  cancelPerpetual(orderId: string, onSettled: () => void) {
    const { order } = Core.Launcher.perpetual
    const found = order.data.find((row) => String(row.orderId) === String(orderId))
    return this.once(`cancel perpetual ${orderId}`, {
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

  private leaveMarginDetails(message: string) {
    toastDone(message)
    this.marginDetails.setShowDetails(false)
  }

  private once(key: string, { send, reload, onDone, onSettled }: Act) {
    const result =
      this.running.get(key) ??
      sendMoney(send, { reload }).then((outcome) => {
        this.running.delete(key)
        if (outcome.status === 'done') onDone?.()
        onSettled?.()
        return failureOf(outcome)
      })
    this.running.set(key, result)
    return result
  }
}
