import { makeAutoObservable, observableRef } from 'mobx'
import { Core } from '@/core/Core'
import { cut, cutPadded } from '@/core/numbers/cut'
import { decimalOf } from '@/core/numbers/math'
import { onSignOut } from '@/core/onSignOut'
import { Store } from '@/core/Store'
import { BinaryPanel } from '../sheet/panels/BinaryPanel'
import { trackerOf } from './trackerOf'

export const [UP, DOWN] = [0, 1]
export const DIGITS = { NONE: 0, ALL: 1, ODD: 2, EVEN: 3, CUSTOM: 4 } as const

const allDigits = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0]
/** The digits of each shortcut, indexed by the kind of digit bet. */
const shortcuts = [[], allDigits, [1, 3, 5, 7, 9], [2, 4, 6, 8, 0]]

const firstStake = 1

/** The bet that the user is about to place: its side, its stake and the last digits that it names. */
export class Options {
  /** Payout per unit staked for a plain bet, stake included. An estimate: the server pays by its own odds. */
  readonly oddsRate = 1.8
  readonly digitsData = allDigits
  /** Whole USDT, as last entered. */
  tradeAmount: number | string = firstStake
  /** The digits pop-up is open. */
  digitEnabled = false
  btnIndex = UP
  digitsType: number = DIGITS.NONE
  /** In the order they were chosen, which is also the order they are sent in. */
  digitSelect: number[] = []

  constructor() {
    makeAutoObservable(this, { digitsData: false, digitSelect: observableRef }, { autoBind: true })
    // The panel chooses the digits anew each time that it comes up.
    onSignOut(() => {
      this.setTradeAmount(firstStake)
      this.setBtnIndex(UP)
    })
  }

  /** The fewer digits a bet names, the more it pays. */
  get ratio() {
    const count = this.digitSelect.length
    return count ? cut(decimalOf(allDigits.length).div(count), 2) : 1
  }

  get rate() {
    return decimalOf(this.oddsRate).times(this.ratio)
  }

  get incomeTotal() {
    const payout = this.rate.times(decimalOf(this.tradeAmount))
    return cutPadded(payout, Core.Launcher.game.sysPriceCoinPrecision)
  }

  get digitSelectText() {
    return allDigits.filter((digit) => this.digitSelect.includes(digit)).join(',')
  }

  get tradeAmountIsEmptyOrZero() {
    return !Number(this.tradeAmount)
  }

  /** The product's limit that the stake violates, if any. */
  get brokenLimit() {
    const tracker = trackerOf(BinaryPanel.panel)
    const stake = Number(this.tradeAmount)
    if (!tracker) return undefined
    if (!(stake >= Number(tracker.min))) return { name: 'min', amount: tracker.min }
    return stake <= Number(tracker.max) ? undefined : { name: 'max', amount: tracker.max }
  }

  setBtnIndex(side: number) {
    this.btnIndex = side
  }

  setDigitEnabled(isOpen: boolean) {
    this.digitEnabled = isOpen
  }

  /** Returns whether the amount was accepted. */
  setTradeAmount(amount: number | string) {
    if (String(amount).endsWith('.')) return false
    this.tradeAmount = amount
    return true
  }

  setDigitsType(kind: number) {
    this.digitsType = kind
    this.digitSelect = shortcuts[kind] ?? this.digitSelect
  }

  setDigitSelect(digit: number) {
    const others = this.digitSelect.filter((chosen) => chosen !== digit)
    this.digitsType = DIGITS.CUSTOM
    this.digitSelect = others.length < this.digitSelect.length ? others : [...others, digit]
  }

  /** Selects the shortcut that equals the digits picked by hand. */
  syncDigitsType() {
    const kind = shortcuts.findIndex((digits) => digits.join(',') === this.digitSelectText)
    this.digitsType = kind < 0 ? DIGITS.CUSTOM : kind
  }

  /** Sends the bet and returns its request; null when nothing was sent. */
  submitTrade(isUp: boolean) {
    const tracker = trackerOf(BinaryPanel.panel)
    if (!Store.login || !tracker || this.brokenLimit) return null
    return tracker.order(isUp, this.tradeAmount, this.digitSelect.join(','))
  }
}

export const SheetOptions = new Options()
