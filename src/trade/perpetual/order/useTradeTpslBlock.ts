import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { type Leg, legFields } from '../../sheet/edit/tpslValue'
import type { LegForm } from '../../sheet/edit/useTpslSheet'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { rangeMessages } from '../fields/triggerRanges'
import { type AttachedLegs, legs } from './AttachedLegs'

export function useTpslSheet(attached: AttachedLegs) {
  const { t } = useTranslation()
  const isOpen = SheetPerpetual.tradeTpslVisible

  useEffect(() => {
    attached.deriveAgain()
    // A field that unmounts while it has the focus reports no blur.
    return () => {
      for (const leg of legs) attached.setPnlFocus(leg, false)
    }
  }, [attached])

  const formOf = (leg: Leg): LegForm => {
    const form = attached.pnlForm[leg]
    const pnlField = legFields[leg][form]
    const isExceeded = attached.exceeded[leg]
    const messages = isExceeded ? rangeMessages(attached.deal, leg, attached.terms, t) : {}
    return {
      leg,
      price: attached.value[leg],
      pnl: attached.value[pnlField],
      unit: attached.stored[leg].unitType,
      priceType: attached.stored[leg].priceType,
      isExceeded,
      errText: messages[attached.pnlInFocus === leg ? pnlField : leg],
      onPriceChange: (text) => attached.type(leg, 'price', text),
      onPriceFocus: () => attached.fixPrice(leg),
      onPnlChange: (text) => attached.type(leg, form, text),
      onPnlFocus: () => attached.setPnlFocus(leg, true),
      onPnlBlur: () => attached.setPnlFocus(leg, false),
      onUnitToggle: () => attached.toggleUnit(leg),
      onPriceTypeToggle: () => attached.togglePriceType(leg),
    }
  }
  return {
    isOpen,
    forms: isOpen ? legs.map(formOf) : [],
    handleVisibleToggle() {
      SheetPerpetual.setTradeTpslVisible(!isOpen)
      if (isOpen) SheetPerpetual.setTradeTpslData()
    },
  }
}
