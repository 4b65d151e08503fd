import { when } from 'mobx'
import { closedLayers } from '@/components/press/closedLayers'
import { Core } from '@/core/Core'
import { currentLogin } from '@/core/net/currentLogin'
import { type Outcome, sendMoney } from '@/core/net/sendMoney'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { type Act, acts, tellAct } from '@/core/toasts/tellAct'
import { toastDone } from '@/core/toasts/toastDone'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Position } from '@/models/margin/position/Position'
import type { Order as SpotOrders } from '@/models/spot/Order'
import { closedMarkets } from './closedMarkets'
import type { DetailFlag } from './DetailFlag'
import { perpetualCloseRequest } from './perpetualCloseRequest'

export type Translate = (key: string, values?: Record<string, string>) => string
export type SpotRevokeInfo = Parameters<SpotOrders['revoke']>[0]
type Operation = {
  act: Act
  send: () => Promise<unknown>
  /** Called when no response arrives: reloads the data that shows whether the request went through. */
  reload: () => unknown
  onRefused?: (failure: unknown) => void
  onDone?: () => void
  /** Called for each call, also for one that joins another. */
  onSettled?: (failure: unknown) => void
  /** For how long a repeated call still joins this one after it was accepted, in milliseconds. */
  rest?: number
}

type MarginClose = {
  /** By a dialog, which the user's settings may keep away. */
  wasAsked: boolean
  onRefused?: Operation['onRefused']
}

/** Longer than any list takes to drop a row. What is still open then can be closed again. */
const staleRowTime = 10_000
/** The exchange soon says how many it has closed. Until then only a double tap is kept from asking twice. */
const doubleTapTime = 500
const marketClosed = 'tradeSheet.contract.disableCloseAtMarketClosed'

const reloadBalance = () => Core.Launcher.user.user?.keepUpdate()
const reloadSpot = () => Promise.all([Core.Launcher.spot.order.load(), reloadBalance()])
const reloadPerpetual = () => Core.Launcher.perpetual.updateOrderPosition()

/** The failure of a request without an answer: it may have gone through. */
export const noAnswer = new Error('No answer')

/** Callers read an empty result as success, but a time-out rejects with undefined. */
function failureOf(outcome: Outcome<unknown>): unknown {
  if (outcome.status === 'done') return undefined
  return (outcome.status === 'refused' && outcome.failure) || noAnswer
}

function sayClosed(t: Translate, wasAsked: boolean) {
  if (wasAsked) toastDone(t('tradeSheet.margin.closeSuccess'), acts.margin)
  else toastMsgShow(t('tradeSheet.contract.DeleteSuccess'), undefined, acts.margin)
}

/** Whether these positions leave the list. The exchange has only confirmed that it will close them. */
async function haveLeft(position: Position, ids: string[]) {
  const areGone = () => position.list.every(({ uid }) => !ids.includes(uid))
  const leaving = when(areGone)
  const stopWaiting = background.later(() => leaving.cancel(), staleRowTime)
  await leaving.catch(() => {})
  stopWaiting()
  // The list may be old: the app may have been in the background.
  if (!areGone()) await position.refresh()
  return areGone()
}

/**
 * Closes positions and cancels orders, and shows the result to the user. Every operation resolves with
 * undefined on success, or with the failure. A repeated call joins the one that is still running, or that has just been
 * accepted.
 */
export class CloseRequests {
  private readonly running = new Map<string, Promise<unknown>>()

  constructor(
    private readonly margin: () => MarginEngine,
    private readonly marginDetails: DetailFlag,
    /** The id of the margin position or order that the detail page shows. */
    private readonly shownId: () => string | undefined,
  ) {}

  closeMargin(id: string, t: Translate, { wasAsked, onRefused }: MarginClose) {
    return this.once(`close margin ${id}`, {
      rest: staleRowTime,
      send: () => this.margin().position.close(id),
      act: acts.margin,
      reload: this.reloadMargin,
      onRefused,
      onDone: () => {
        sayClosed(t, wasAsked)
        this.leaveMarginDetails(id)
      },
    })
  }

  async cancelMargin(id: string, t: Translate) {
    // Simulated money has no pending orders.
    if (this.margin().terms.isSimulated) return undefined
    return this.once(`cancel margin ${id}`, {
      rest: staleRowTime,
      send: () => this.margin().order.revoke(id),
      act: acts.margin,
      reload: this.reloadMargin,
      onDone: () => {
        toastDone(t('tradeSheet.margin.cancelSuccess'), acts.margin)
        this.leaveMarginDetails(id)
      },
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
  closeAllMargin(t: Translate, { wasAsked }: MarginClose) {
    const { position } = this.margin()
    const { count, names, openIds } = closedMarkets(this.margin())
    return this.once(`close all margin ${openIds}`, {
      rest: staleRowTime,
      send: () => position.closeAll(),
      act: acts.margin,
      reload: this.reloadMargin,
      onDone: async () => {
        if (count) toastMsgShow(t(marketClosed, { name: names }))
        const isSameUser = currentLogin()
        const areClosed = await haveLeft(position, openIds)
        if (!isSameUser()) return
        if (!areClosed)
          tellAct(
            acts.margin,
            t(position.hasFailed ? 'network.unknownOutcome' : 'tradeSheet.margin.closeAllFail'),
          )
        else if (!count) sayClosed(t, wasAsked)
      },
    })
  }

  /** An order's page stays when the user was asked: whoever confirms there once more is told once more. */
  cancelSpot(order: SpotRevokeInfo, t: Translate, wasAsked: boolean) {
    const sayDone = () => toastDone(t('tradeSheet.spot.revokeSuccess'), acts.spot)
    return this.once(`cancel spot ${order.orderId}`, {
      rest: staleRowTime,
      send: () => Core.Launcher.spot.order.revoke(order),
      act: acts.spot,
      reload: reloadSpot,
      onDone: () => {
        if (!wasAsked) sayDone()
        reloadBalance()
      },
      onSettled: (failure) => wasAsked && !failure && sayDone(),
    })
  }

  // The perpetual engine shows the success toast itself, when the private channel reports the result.

  cancelPerpetual(orderId: string, onSettled: () => void) {
    const { order } = Core.Launcher.perpetual
    const found = order.data.find((row) => String(row.orderId) === String(orderId))
    return this.once(`cancel perpetual ${orderId}`, {
      rest: staleRowTime,
      send: () => order.revoke({ orderId, symbol: found?.symbol ?? '', orderType: found?.orderType ?? '' }),
      act: acts.perpetual,
      reload: reloadPerpetual,
      onSettled,
    })
  }

  cancelAllPerpetual() {
    return this.once('cancel all perpetual', {
      rest: doubleTapTime,
      send: () => Core.Launcher.perpetual.order.revokeAll(),
      act: acts.perpetual,
      reload: reloadPerpetual,
    })
  }

  closePerpetual(positionId: string, onSettled: () => void) {
    const { perpetual } = Core.Launcher
    return this.once(`close perpetual ${positionId}`, {
      send: () => perpetual.position.revoke(perpetualCloseRequest(perpetual, positionId)),
      act: acts.perpetual,
      reload: reloadPerpetual,
      onDone: () => perpetual.noteOrder(true),
      onSettled,
    })
  }

  closeAllPerpetual() {
    const { perpetual } = Core.Launcher
    return this.once('close all perpetual', {
      rest: doubleTapTime,
      send: () => perpetual.position.revokeAll(),
      act: acts.perpetual,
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
  private leaveMarginDetails(id: string) {
    if ((this.shownId() ?? id) === id) this.marginDetails.setShowDetails(false)
  }

  private once(name: string, operation: Operation) {
    // The next user's press must not join this user's request.
    const key = `${Store.loginTurn} ${name}`
    const result = this.running.get(key) ?? this.run(key, operation)
    this.running.set(key, result)
    result.then(operation.onSettled)
    return result
  }

  private async run(key: string, { send, onDone, rest, ...options }: Operation) {
    const outcome = await sendMoney(send, options)
    const forget = () => this.running.delete(key)
    if (outcome.status === 'done' && rest) background.later(forget, rest)
    else forget()
    if (outcome.status === 'done') onDone?.()
    // The row is still there, and the second tap of a double tap would ask again before anybody has read why.
    if (outcome.status === 'refused') closedLayers.add()
    return failureOf(outcome)
  }
}
