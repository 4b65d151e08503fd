/*
 * Lays out the fields of a margin order. State and handlers come from `useMain`, and the fields
 * only pass typed text to them. One figure is typed and its counterpart is shown below: a margin
 * gives an amount, while a total or an amount gives a margin. The available balance reads the
 * ticket by itself.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { steady } from '@/components/steady'
import { Store } from '@/core/Store'
import { account } from '@/models/margin/account'
import { DetailRow } from '../../shared/DetailRow'
import { AvailableRow } from '../../shared/form/AvailableRow'
import { LeverageRow } from '../../shared/form/LeverageRow'
import { NumberField } from '../../shared/form/NumberField'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { usdtText } from '../marginTexts'
import { useMain } from './useMarginOrderForm'
import { useTicket } from './useTicket'

/** A separate component, because it changes with the profit of every cross position. */
const Available = steady(
  observer(({ onAddFunds }: { onAddFunds?: () => void }) => {
    const { t } = useTranslation()
    const { ticket } = useTicket()
    // A balance that isn't known yet is passed on as undefined, because 0 would read as an empty
    // account. Without a login the row does show 0.
    const balance = account.isAvailableKnown ? ticket?.balance : undefined
    const row = {
      label: t('tradeSheet.margin.avaliableMarginLabel'),
      value: usdtText(Store.login ? balance : 0),
    }
    // Without a handler, as with simulated money, the balance is a plain row with no way to add
    // funds.
    return onAddFunds ? <AvailableRow {...row} onAddFunds={onAddFunds} /> : <DetailRow isSmall {...row} />
  }),
)

/** Leverage, price and size of an order. Simulated money trades only isolated, and at the market's price. */
export const MarginOrderForm = observer(() => {
  const { t } = useTranslation()
  const form = useMain()
  // Undefined takes the switch away in demo mode. Otherwise the unit of the price field switches
  // the order type, and for a market order so does a press on the field itself, which is read-only
  // then.
  const switchOrderType = form.isDemo ? undefined : form.handleOrderTypePress
  return (
    <SheetBody>
      <LeverageRow
        label={t('tradeSheet.margin.leverage')}
        leverage={form.leverageText}
        marginType={form.marginType}
        onLeveragePress={form.handleLeverageSheetOpen}
        onMarginTypePress={form.isDemo ? undefined : form.handleMarginTypeClick}
      />
      <NumberField
        label={`${t('tradeSheet.margin.price')} (USDT)`}
        value={form.priceInput}
        placeholder={form.isMarket ? '--' : undefined}
        isReadOnly={form.isMarket}
        unit={form.orderType}
        inputRef={form.priceEl}
        onChangeText={form.handlePriceChange}
        onFocus={form.handleInputFocus}
        onPress={form.isMarket ? switchOrderType : undefined}
        onUnitPress={switchOrderType}
      />
      {form.isOrderMargin ? (
        <NumberField
          label={t('tradeSheet.margin.marginLabel')}
          value={form.marginInput}
          unit={form.currency}
          onChangeText={form.handleMarginChange}
          onFocus={form.handleInputFocus}
        />
      ) : (
        <NumberField
          label={form.amountTotalLabel}
          value={form.amountTotalInput}
          unit={form.unitType}
          onChangeText={form.handleAmountTotalChange}
          onFocus={form.handleInputFocus}
          onUnitPress={form.handleUnitTypeChange}
        />
      )}
      <View>
        <Available onAddFunds={form.isDemo ? undefined : form.handleBalance} />
        {form.isOrderMargin ? (
          <DetailRow isSmall label={form.amountLabel} value={form.amountText} />
        ) : (
          <DetailRow isSmall label={t('tradeSheet.margin.avaliableMarginText')} value={form.marginText} />
        )}
      </View>
    </SheetBody>
  )
})
