/*
 * Lays out the form for a new order: leverage and margin type, price, size, the figures that
 * follow from them, and the attached take-profit and stop-loss. The entry holds the numbers, and
 * useMain supplies the handlers that the fields call. Typed texts go through those handlers and
 * come back to the size field by way of the deal's input.
 */
import { Observer, observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { LeverageRow } from '../../shared/form/LeverageRow'
import { NumberField } from '../../shared/form/NumberField'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { ContractLeverageSheet } from '../edit/ContractLeverageSheet'
import { PriceField } from '../fields/PriceField'
import { OrderFigures } from './OrderFigures'
import { TradeTpslBlock } from './TradeTpslBlock'
import type { OrderDraft } from './useOrderDraft'
import { useMain } from './usePerpetualOrderForm'

export const PerpetualOrderForm = observer(({ entry, attached }: OrderDraft) => {
  const { t } = useTranslation()
  const { deal } = entry
  // The form keeps no state of its own here. What the hook returns belongs to this entry, so
  // another product needs a newly mounted form, which the key in PerpetualTradeBody brings about.
  const form = useMain(entry)
  // The size field reads its text inside an Observer, so a keystroke or a price that rewrites the
  // text renders that field and not the whole form. Moving the read of deal.input out of it would
  // lose this. The leverage sheet stands beside the body, not within its content.
  return (
    <>
      <SheetBody>
        <LeverageRow
          label={t('tradeSheet.perpetual.leverage')}
          leverage={form.leverage}
          marginType={form.marginType}
          isSending={form.isSending}
          onLeveragePress={form.handleLeverageSheetOpen}
          onMarginTypePress={form.handleMarginTypeClick}
        />
        <PriceField
          deal={deal}
          isMarket={entry.isMarket}
          onChangeText={form.handlePriceChange}
          onTypeChange={form.handleOrderTypeChange}
        />
        <Observer>
          {() => (
            <NumberField
              label={t(`tradeSheet.perpetual.${form.quantity}`)}
              value={deal.input[form.quantity]}
              placeholder="0"
              unit={form.unit}
              onChangeText={form.handleAmountTotalChange}
              onFocus={form.handleTotalAmountInputFocus}
              onBlur={form.handleTotalAmountInputBlur}
              onUnitPress={form.handleUnitTypeChange}
            />
          )}
        </Observer>
        <OrderFigures deal={deal} quantity={form.quantity} unit={form.unit} onAddFunds={form.handleBalance} />
        <TradeTpslBlock attached={attached} />
      </SheetBody>
      <ContractLeverageSheet deal={deal} sheets={SheetPerpetual} />
    </>
  )
})
