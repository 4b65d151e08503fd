import * as is from '@/core/net/answers'

/** What the configurations of margin products and spot pairs have in common. */
export const productFields = {
  type: is.text,
  code: is.text,
  /** The product's code on the quote channels. */
  contractCode: is.key,
  name: is.text,
  priceDigit: is.digits,
  currency: is.text,
  /**
   * The trading hours, as "HH:mm", and the days without any. Null or an empty text is a time that isn't used. A time that is
   * missing altogether closes the market.
   */
  holiday: is.textOrEmpty,
  amOpenTime: is.textOrEmpty,
  amCloseTime: is.textOrEmpty,
  pmOpenTime: is.textOrEmpty,
  pmCloseTime: is.textOrEmpty,
  niteOpenTime: is.textOrEmpty,
  niteCloseTime: is.textOrEmpty,
}

/** The fee's formula, and its rate in thousandths of a position's value. */
const charge = is.record({ chargeUnitList: is.where(is.numbers, (units) => units.length === 2) })
export type ProductCharge = Partial<is.Checked<typeof charge>>
/** Without fees an order would name a fee of 0, so an answer that has none is a failure. */
export const chargeAnswer = is.data(is.filled(is.byKey(charge)))
