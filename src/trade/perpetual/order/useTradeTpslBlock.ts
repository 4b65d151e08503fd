/*
 * Turns the attached legs into the props of their forms, and opens or closes the block that holds
 * them. It keeps no state: figures are read from the attached legs at each render, edits go back
 * to them through the handlers, and the open flag is in SheetPerpetual.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { type Leg, legFields, legs, pnlForm } from '../../sheet/edit/tpslValue'
import type { LegForm } from '../../sheet/edit/useTpslSheet'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { rangeMessages } from '../fields/triggerRanges'
import type { AttachedLegs } from './AttachedLegs'

export function useTpslSheet(attached: AttachedLegs) {
  const { t } = useTranslation()
  const isOpen = SheetPerpetual.tradeTpslVisible

  // A field that unmounts while it has the focus reports no blur.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the fields go with the open block, too.
  useEffect(() => () => legs.forEach(attached.blurPnl), [attached, isOpen])

  // The unit picks which figure the second field edits, and that same key finds its message. While
  // the leg is in focus the message is the one for that field, otherwise the one for its price;
  // within the range messages is empty and errText undefined.
  const formOf = (leg: Leg): LegForm => {
    const { unitType, priceType } = attached.stored[leg]
    const form = pnlForm[unitType]
    const pnlField = legFields[leg][form]
    const isExceeded = attached.exceeded[leg]
    const messages = isExceeded ? rangeMessages(attached.deal, leg, attached.terms, t) : {}
    return {
      leg,
      price: attached.value[leg],
      pnl: attached.pnlText(leg),
      unit: unitType,
      priceType,
      isExceeded,
      errText: messages[attached.inFocus?.leg === leg ? pnlField : leg],
      onPriceChange: (text) => attached.type(leg, 'price', text),
      onPriceFocus: () => attached.fixPrice(leg),
      onPnlChange: (text) => attached.type(leg, form, text),
      onPnlFocus: () => attached.focusPnl(leg),
      onPnlBlur: () => attached.blurPnl(leg),
      onUnitToggle: () => attached.toggleUnit(leg),
      onPriceTypeToggle: () => attached.togglePriceType(leg),
    }
  }
  return {
    isOpen,
    forms: isOpen ? legs.map(formOf) : [],
    handleVisibleToggle() {
      SheetPerpetual.setTradeTpslVisible(!isOpen)
      // This isOpen is from the last render, before the line above flipped the flag, so the call
      // is made on closing only.
      if (isOpen) SheetPerpetual.setTradeTpslData()
    },
  }
}
