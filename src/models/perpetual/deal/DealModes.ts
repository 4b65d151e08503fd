/*
 * Puts the deal form into its starting state for a new order, an edit of an open position or a
 * close. Each of the three fills sets the edit mode, then the figures through the inherited
 * setters, and last the field texts in one setInput call, so figures and texts start out in step.
 * A position has to be stored before its form is filled, because both position fills read
 * this.position. All three share one delayed task that sets the digits after the ranges have
 * settled.
 */
import { numRoundToStr } from '@/core/numbers/format'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { fixedText, parseNum } from '../raw'
import { DealInput } from './DealInput'

const {
  APPEND_MARGIN_TYPES,
  EDIT_MODE_TYPES,
  EDIT_TYPES,
  ORDER_TYPES,
  PRICE_TYPES,
  STRATEGY_TYPES,
  UNIT_TYPES,
} = PERPETURL

const marketPriceWait = 1000
/**
 * Milliseconds, counted from the last fill of the form.
 */
const digitsWait = 1500

/** Fills the form for a new order, for an open position or for a close. */
export class DealModes extends DealInput {
  /**
   * The one pending timer of setDigitsLater, shared by the three fills so that a newer fill
   * replaces the task of an older one.
   */
  private lateDigits?: ReturnType<typeof setTimeout>

  /** Opens the form of a new order. */
  updateOpenOrderEditValue() {
    this.updateEditMode(EDIT_MODE_TYPES.OPEN)
    this.setOrderType(ORDER_TYPES.MARKET)
    this.setEditType(EDIT_TYPES.NONE)
    this.setUnitType(UNIT_TYPES.AMOUNT)
    // The function reads the market price when it runs, not now, so the order gets the price of
    // that later moment. Until then the field shows the text set below.
    this.setPriceLater(() => this.takeMarketPrice(), marketPriceWait)
    this.setAmount(0)
    this.setTotal(0)
    this.setDigitsLater()
    const price = fixedText(this.marketPriceNum, this.precisionDealDetailCloseLimitPrice)
    this.setInput({ price, amount: '0', total: '0' })
  }

  /** Puts price, amount and total of a new order back. */
  resetOpen() {
    // This already writes the price text, which is why the texts set below leave the price out.
    this.takeMarketPrice()
    this.setAmount(0)
    this.setTotal(0)
    this.setInput({ amount: '0', total: '0' })
  }

  /** Takes a position and opens the form that edits or closes it. */
  updatePositionByEditMode(position: object | undefined, editMode: number) {
    // Has to come first, since both fills copy their values out of this.position. With any other
    // mode the position is stored and the form stays as it is.
    this.updatePosition(position)
    if (editMode === EDIT_MODE_TYPES.POSITION) this.editPosition()
    if (editMode === EDIT_MODE_TYPES.CLOSE) this.closePosition()
  }

  /** An order must go out at the price that the form shows, to the last digit. */
  private takeMarketPrice() {
    // One text goes to both the limit price and the field, so the two cannot differ in their
    // digits.
    const price = fixedText(this.marketPriceNum, this.precisionDealDetailOpenLimitPrice)
    this.setLimitPrice(price)
    this.setInput({ price })
  }

  private editPosition() {
    const { side, marginType, avgCostPrice, leverage, liquidationPrice } = this.position
    // An answer still under way belongs to the position edited before. Without this it would
    // overwrite the liquidation price set further down.
    this.dropEstimate()
    this.updateEditMode(EDIT_MODE_TYPES.POSITION)
    this.setSide(parseNum(side))
    this.setMarginType(parseNum(marginType))
    this.setEditType(EDIT_TYPES.NONE)
    this.setAppendMarginType(APPEND_MARGIN_TYPES.ADD)
    this.setAppendMargin(0)
    this.setLimitPrice(avgCostPrice)
    this.setLeverage(leverage)
    this.editTriggers()
    this.setEstimatedLiquidationPrice(liquidationPrice)
    this.setDigitsLater()
    // A missing order gives an empty text and not a zero, so the field looks unset.
    const triggerText = (order: { triggerPrice: number } | undefined, digits: number) =>
      order ? numRoundToStr(order.triggerPrice, '0', digits) : ''
    // The leverage text is made from this.leverage after setLeverage has run, so it shows what the
    // form holds and not the raw figure of the position.
    this.setInput({
      leverage: numRoundToStr(this.leverage, '1', this.precisionDealDetailPositionLeverage),
      appendMargin: '0',
      takeProfit: triggerText(
        this.positionOrdersTakeProfitNum,
        this.precisionDealDetailPositionTriggerPriceTP,
      ),
      stopLoss: triggerText(this.positionOrdersStopLossNum, this.precisionDealDetailPositionTriggerPriceSL),
    })
  }

  private editTriggers() {
    // Takes the first order of the strategy. Without one, the fallback has only a price type: the
    // order id then becomes 0 and the trigger price is passed on as undefined, which clears what
    // an earlier position left there.
    const orderOf = (strategy: number) =>
      this.position.orders.find(({ strategyType }) => parseNum(strategyType) === strategy) ?? {
        priceType: PRICE_TYPES.MARKET,
      }
    const takeProfit = orderOf(STRATEGY_TYPES.TAKE_PROFIT)
    this.setTakeProfitOrderId(takeProfit.orderId ?? 0)
    this.setTakeProfitPriceType(parseNum(takeProfit.priceType))
    this.setTakeProfitTriggerPrice(takeProfit.triggerPrice)
    const stopLoss = orderOf(STRATEGY_TYPES.STOP_LOSS)
    this.setStopLossOrderId(stopLoss.orderId ?? 0)
    this.setStopLossPriceType(parseNum(stopLoss.priceType))
    this.setStopLossTriggerPrice(stopLoss.triggerPrice)
  }

  private closePosition() {
    this.updateEditMode(EDIT_MODE_TYPES.CLOSE)
    this.setSide(parseNum(this.position.side))
    this.setMarginType(parseNum(this.position.marginType))
    this.setUnitType(UNIT_TYPES.AMOUNT)
    // With this type priceLimits puts both ends of the price range at the last price.
    this.setOrderType(ORDER_TYPES.MARKET_CLOSE)
    this.setEditType(EDIT_TYPES.NONE)
    this.setLimitPrice(0)
    this.setAmount(0)
    this.setTotal(0)
    this.setDigitsLater()
    this.setInput({ price: '0', amount: '0', total: '0' })
  }

  /** The ranges that decide on the digits settle only with the answers that a change of mode asks for. */
  private setDigitsLater() {
    // Restarts the wait, so several fills in quick succession set the digits once.
    // precisionDefault is read when the timer fires, by which time the ranges may have changed.
    clearTimeout(this.lateDigits)
    this.lateDigits = setTimeout(() => this.setDigit(this.precisionDefault), digitsWait)
  }
}
