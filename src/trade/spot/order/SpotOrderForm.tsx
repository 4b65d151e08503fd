/*
 * Lays out the price and size fields of an order, with the balance and the largest possible trade
 * below them. It keeps no state of its own: `useMain` supplies each text and handler, and what is
 * typed goes through those handlers, which decide the text that the field shows next. In a market
 * order the price can't be typed, and a press on its field or unit switches to a limit order.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { DetailRow } from '../../shared/DetailRow'
import { AvailableRow } from '../../shared/form/AvailableRow'
import { FundsSheet } from '../../shared/form/FundsSheet'
import { NumberField } from '../../shared/form/NumberField'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { useMain } from './useSpotOrderForm'

/** Price and size of an order, and what the balance allows. */
export const SpotOrderForm = observer(() => {
  const form = useMain()
  // Both sides show the same label and balance. A buyer's row also offers to add funds, which
  // opens the sheet below, while a seller's row is plain.
  const available = { label: form.balanceLabel, value: form.balance }
  return (
    <>
      <SheetBody>
        <NumberField
          label={form.priceLabel}
          value={form.priceInput}
          placeholder={form.isMarket ? '--' : '0'}
          isReadOnly={form.isMarket}
          unit={form.orderType}
          inputRef={form.priceEl}
          onChangeText={form.handlePriceChange}
          onFocus={form.handleInputFocus}
          onBlur={form.handlePriceInputBlur}
          onPress={form.isMarket ? form.handleOrderTypePress : undefined}
          onUnitPress={form.handleOrderTypePress}
        />
        <NumberField
          label={form.amountTotalLabel}
          value={form.amountTotalInput}
          placeholder="0"
          unit={form.unitType}
          onChangeText={form.handleAmountTotalChange}
          onFocus={form.handleInputFocus}
          onUnitPress={form.handleUnitTypeChange}
        />
        <View>
          {form.isBuy ? (
            <AvailableRow {...available} onAddFunds={form.handleBalance} />
          ) : (
            <DetailRow isSmall {...available} color={appTheme.colors.grey8} />
          )}
          <DetailRow isSmall label={form.maxTradeLabel} value={form.maxAmountTotal} />
        </View>
      </SheetBody>
      <FundsSheet visible={form.fundsVisible} onClose={form.handleFundsSheetClose} />
    </>
  )
})
