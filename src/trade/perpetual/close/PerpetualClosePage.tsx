/*
 * Lays out the form for closing a position and wires it to two hooks that share the deal.
 * useCloseFields turns typed text into the deal's price and amount, and useClose checks and sends
 * them. A press on the footer button goes to handleSubmit, which either sends at once or opens the
 * dialog through a flag in SheetPosition; confirming there sends the close.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { AskDialog } from '../../shared/AskDialog'
import { NumberField } from '../../shared/form/NumberField'
import { SideTag } from '../../shared/SideTag'
import { FooterBar } from '../../shared/sheet/FooterBar'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { SheetButton } from '../../shared/sheet/SheetButton'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { Tag } from '../../shared/Tag'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { PriceField } from '../fields/PriceField'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'
import { PerpetualPositionGoneDialog } from '../positions/PerpetualPositionGoneDialog'
import { CloseFigures } from './CloseFigures'
import { useCloseFields } from './useCloseFields'
import { useClose } from './usePerpetualClosePage'

/** The pair, the side and the terms of the position that is being closed. */
const PerpetualCloseHeader = observer(({ deal, onClose }: { deal: Deal; onClose: () => void }) => {
  const { t } = useTranslation()
  // The side is that of the position, not of the order that closes it, so a long keeps its buy tag
  // here although closing it means selling.
  const { side, marginType, leverage } = deal.position
  return (
    <SheetHeader title={deal.aliasPair} onClose={onClose}>
      <SideTag isBuy={isLong(side)} />
      <Tag text={`${marginTerms(t, marginType)} ${figure(leverage, { digits: 0 })}`} />
    </SheetHeader>
  )
})

/** Closes a position or a part of it, at the market or at a limit. `deal` holds it in close mode. */
export const PerpetualClosePage = observer(({ deal }: { deal: Deal }) => {
  const { t } = useTranslation()
  // The header must leave through page.handleClose: if the details lie beneath, it first puts the
  // deal back into position mode for them, and it also restores the sheet's earlier height.
  const page = useClose(deal)
  // The amount lives twice in the deal: input.amount is the text that the field shows, and amount
  // is the value that handleSubmit checks. The handlers here write both, so a new way to change
  // one must change the other too. isMarketPrice also picks the dialog's question, as only a limit
  // close has a price to quote.
  const fields = useCloseFields(deal)
  return (
    <>
      <PerpetualCloseHeader deal={deal} onClose={page.handleClose} />
      <SheetBody>
        <PriceField
          deal={deal}
          isMarket={fields.isMarketPrice}
          onChangeText={fields.handlePriceChange}
          onTypeChange={fields.handleOrderType}
        />
        <NumberField
          label={t('tradeSheet.perpetual.amount')}
          value={deal.input.amount}
          placeholder="0"
          unit={deal.baseCoin}
          onChangeText={fields.handleAmountChange}
          onFocus={fields.handleAmountInputFocus}
        />
        <CloseFigures deal={deal} />
      </SheetBody>
      <FooterBar>
        <SheetButton
          title={t('tradeSheet.btn.closeOrder')}
          color={appTheme.colors.fall1}
          isSending={page.isSending}
          onPress={page.handleSubmit}
        />
      </FooterBar>
      <AskDialog
        isVisible={SheetPosition.perpetualRevokePositionDialogIsVisible}
        question={
          fields.isMarketPrice
            ? t('tradeSheet.perpetual.confirmRevokePosition')
            : t('tradeSheet.perpetual.confirmLimitClose', { price: figure(deal.limitPrice) })
        }
        onCancel={SheetPosition.closePerpetualRevokePositionDialog}
        onConfirm={page.handleRevokeConfirm}
      />
      <PerpetualPositionGoneDialog isGone={page.isGone} />
    </>
  )
})
