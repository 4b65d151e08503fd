import { action } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import type { Field } from '@/components/inputs/TextInput'
import { cutPadded } from '@/core/numbers/cut'
import { PERPETURL } from '@/core/trading/PERPETURL'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { NumberField } from '../../shared/form/NumberField'
import { startTyping } from './startTyping'

const { PRICE } = PERPETURL.EDIT_TYPES

type Props = {
  deal: Deal
  isMarket: boolean
  onChangeText: (text: string) => void
  onTypeChange: (isMarket: boolean) => void
}

/** The last price, or the limit to type. A new limit starts at the last price, with the focus. */
export const PriceField = observer(({ deal, isMarket, onChangeText, onTypeChange }: Props) => {
  const { t } = useTranslation()
  const input = useRef<Field>(null)
  const wantsFocus = useRef(false)
  const lastPrice = () => cutPadded(deal.marketPriceNum, deal.precisionDealDetailOpenMarketPrice)

  // A field takes the focus only once it is no longer read-only.
  useEffect(() => {
    if (isMarket) input.current?.blur()
    else if (wantsFocus.current) input.current?.focus()
    wantsFocus.current = false
  }, [isMarket])

  // One action: the amount must not be checked against the limit of an earlier order.
  const handleSwitch = action(() => {
    onTypeChange(!isMarket)
    if (!isMarket) return
    wantsFocus.current = true
    startTyping(deal, PRICE)
    onChangeText(lastPrice())
  })
  return (
    <NumberField
      label={`${t('tradeSheet.perpetual.price')} (USDT)`}
      value={isMarket ? lastPrice() : deal.input.price}
      isReadOnly={isMarket}
      unit={t(isMarket ? 'tradeSheet.perpetual.market' : 'tradeSheet.perpetual.limit')}
      inputRef={input}
      onChangeText={onChangeText}
      onFocus={() => isMarket || startTyping(deal, PRICE)}
      onPress={isMarket ? handleSwitch : undefined}
      onUnitPress={handleSwitch}
    />
  )
})
