/*
 * Holds what is typed or chosen in the form and checks each value on its way in. Choices go
 * through memberOf with their own set of constants, quantities through notNegative, and leverage
 * is held at 1 or more. The setters store their own value and derive no other, so the amount, for
 * one, can change without the total. A single timer, shared by setLimitPrice and setPriceLater,
 * decides whether a delayed price still arrives.
 */
import { action, makeObservable, observableRef } from 'mobx'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { memberOf, merged, notNegative, parseNum, type Raw } from '../raw'
import { DealAccount } from './DealAccount'
import type { DealSources } from './DealContract'

const {
  APPEND_MARGIN_TYPES,
  EDIT_MODE_TYPES,
  EDIT_TYPES,
  MARGIN_TYPES,
  ORDER_TYPES,
  PRICE_TYPES,
  SIDE_TYPES,
  STRATEGY_TYPES,
  UNIT_TYPES,
} = PERPETURL

/**
 * Makes a new object per call, so forms don't share one. A triggerPrice of 0 means that none is
 * set: the profit and loss estimates test it that way.
 */
const trigger = (strategyType: number) => ({
  orderId: 0 as Raw,
  strategyType,
  priceType: 0,
  triggerPrice: 0,
})

/** What the user edits: a new order, an open position's settings, or a close. */
export class DealForm extends DealAccount {
  /**
   * These fields come into being after the base constructor has listed the configurable ones, so
   * updateConfig can't overwrite an edit with a record's value.
   */
  editMode = 0
  /**
   * While this is 0, order worth and profit come out as 0.
   */
  side = 0
  orderType = 0
  editType = 0
  /**
   * The form's own choice, apart from position.marginType, which the account data sets. The margin
   * calculation reads this one.
   */
  marginType = 0
  unitType = 0
  limitPrice = 0
  /** In the base coin; `total` is in the price coin. */
  amount = 0
  total = 0
  /** The leverage being edited. The account's own changes only through the engine. */
  leverage = 0
  appendMarginType = 0
  appendMargin = 0
  takeProfit = trigger(STRATEGY_TYPES.TAKE_PROFIT)
  stopLoss = trigger(STRATEGY_TYPES.STOP_LOSS)
  /**
   * Not observable: it is only a handle for cancelling.
   */
  private latePrice?: ReturnType<typeof setTimeout>

  constructor(sources: DealSources) {
    super(sources)
    // Each class of the chain has to mark its own fields, as they don't exist yet while the base
    // constructors run.
    makeObservable(this, {
      editMode: observableRef,
      side: observableRef,
      orderType: observableRef,
      editType: observableRef,
      marginType: observableRef,
      unitType: observableRef,
      limitPrice: observableRef,
      amount: observableRef,
      total: observableRef,
      leverage: observableRef,
      appendMarginType: observableRef,
      appendMargin: observableRef,
      takeProfit: observableRef,
      stopLoss: observableRef,
      updateEditMode: action,
      setSide: action,
      setOrderType: action,
      setEditType: action,
      setMarginType: action,
      setUnitType: action,
      setLimitPrice: action,
      setAmount: action,
      setTotal: action,
      setLeverage: action,
      setAppendMarginType: action,
      setAppendMargin: action,
      setTakeProfitOrderId: action,
      setTakeProfitPriceType: action,
      setTakeProfitTriggerPrice: action,
      setStopLossOrderId: action,
      setStopLossPriceType: action,
      setStopLossTriggerPrice: action,
    })
  }

  updateEditMode(mode: number) {
    this.editMode = memberOf(EDIT_MODE_TYPES, mode)
  }

  setSide(side: number) {
    this.side = memberOf(SIDE_TYPES, side)
  }

  setOrderType(type: number) {
    this.orderType = memberOf(ORDER_TYPES, type)
  }

  setEditType(type: number) {
    this.editType = memberOf(EDIT_TYPES, type)
  }

  setMarginType(type: number) {
    this.marginType = memberOf(MARGIN_TYPES, type)
  }

  setUnitType(type: number) {
    this.unitType = memberOf(UNIT_TYPES, type)
  }

  /** A price that somebody sets stands: a market price that is still to come must not replace it. */
  setLimitPrice(price: Raw) {
    clearTimeout(this.latePrice)
    this.limitPrice = notNegative(price)
  }

  /**
   * Leaves total as it is; a caller that wants both to agree has to set both.
   */
  setAmount(amount: Raw) {
    this.amount = notNegative(amount)
  }

  setTotal(total: Raw) {
    this.total = notNegative(total)
  }

  setLeverage(leverage: Raw) {
    // A leverage of 0 becomes 1, so after this call the margin can be divided by it. The initial 0
    // is caught by the calculations themselves.
    this.leverage = Math.max(1, parseNum(leverage))
  }

  setAppendMarginType(type: number) {
    this.appendMarginType = memberOf(APPEND_MARGIN_TYPES, type)
  }

  setAppendMargin(margin: Raw) {
    this.appendMargin = notNegative(margin)
  }

  setTakeProfitOrderId(orderId: Raw) {
    // Merging keeps the type and price already entered, and the strategyType given at the start.
    this.takeProfit = merged(this.takeProfit, { orderId })
  }

  setTakeProfitPriceType(type: number) {
    this.takeProfit = merged(this.takeProfit, { priceType: memberOf(PRICE_TYPES, type) })
  }

  setTakeProfitTriggerPrice(price: Raw) {
    this.takeProfit = merged(this.takeProfit, { triggerPrice: notNegative(price) })
  }

  setStopLossOrderId(orderId: Raw) {
    this.stopLoss = merged(this.stopLoss, { orderId })
  }

  setStopLossPriceType(type: number) {
    this.stopLoss = merged(this.stopLoss, { priceType: memberOf(PRICE_TYPES, type) })
  }

  setStopLossTriggerPrice(price: Raw) {
    this.stopLoss = merged(this.stopLoss, { triggerPrice: notNegative(price) })
  }

  /** Calls what sets the price, unless the form gets a price or another mode before. */
  protected setPriceLater(set: () => void, wait: number) {
    // One delayed price at a time: a second call drops the first. If the callback itself ends in
    // setLimitPrice, clearing the timer that has just fired does no harm.
    clearTimeout(this.latePrice)
    this.latePrice = setTimeout(set, wait)
  }
}
