/*
 * Handles the two side buttons under the order form. A press on the side that isn't chosen
 * switches to it and stops there; a press on the chosen side takes the order further. It then
 * loads the terms if need be, checks the input, fixes the trigger prices and rounds the amount.
 * The order ends up on the confirm page or is sent at once.
 */
import type { TFunction } from 'i18next'
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Keyboard, Platform } from 'react-native'
import { Core } from '@/core/Core'
import { fbLogEvent, logEvent } from '@/core/device/logEvent'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { sendOrder } from '../../shared/sendOrder'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { useIsOpen } from '../../shared/sheet/useIsOpen'
import { useTradeKind } from '../../shared/tradeKinds'
import { PerpetualPanel } from '../../sheet/panels/PerpetualPanel'
import { SheetPerpetual } from '../../sheet/stores/SheetPerpetual'
import { minimumMessage } from '../fields/minimumMessage'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { isLong } from '../isLong'
import { loadTerms } from './loadTerms'
import { orderOf } from './orderOf'
import type { OrderDraft } from './useOrderDraft'

const { LONG, SHORT } = PERPETURL.SIDE_TYPES

/**
 * Returns the message for the first thing that is missing, so the order of the checks decides what
 * the user reads. A small amount can still have no total: 0.0001 coins at 10 are 0.001, which two
 * decimals cut to 0.
 */
function missingInputOf({ entry, attached }: OrderDraft, t: TFunction): string | undefined {
  const { deal, isMarket } = entry
  if (!isMarket && !deal.limitPrice) return t('tradeSheet.tips.pleaseKeyInPrice')
  if (!deal.amount) return t('tradeSheet.tips.pleaseKeyInAmount')
  if (!deal.total) return t('tradeSheet.perpetual.totalMustLargerThanZero')
  if (deal.amount < deal.rangeAmount.min) return minimumMessage(deal, t)
  // Half a limit, or half a loss: the order would go out without the stop that was meant.
  return attached.lacksPrice ? t('tradeSheet.tips.pleaseKeyInPrice') : undefined
}

export const PerpetualSheetFooter = observer(({ draft }: { draft?: OrderDraft }) => {
  const { t } = useTranslation()
  const kind = useTradeKind('perpetual')
  const { sending, bodies } = kind
  const isOpen = useIsOpen()

  const press = async (order: OrderDraft, isBuy: boolean) => {
    const { entry, attached } = order
    const { deal } = entry
    // Read before setSide, after which the pressed side would always match. A switch also clears
    // both attached legs, because AttachedLegs follows the side.
    const isChosen = isBuy === isLong(deal.side)
    deal.setSide(isBuy ? LONG : SHORT)
    PerpetualPanel.setDirect(isBuy)
    if (!isChosen) return
    // Remembered before loading, because the terms may be known afterwards without the user having
    // seen them.
    const wereTermsShown = getPerp().hasSettings
    if (!wereTermsShown && !(await sending.run(loadTerms))) return
    // During the wait the sheet may have closed or moved to another product, and this draft must
    // not go out then.
    if (!isOpen() || getProduct() !== deal) return

    const missing = missingInputOf(order, t)
    if (missing) return toastMsgShow(missing)
    Keyboard.dismiss()
    // The leg shows its own error message.
    if (SheetPerpetual.isTradeTpslExceeded) return
    // Comes before the rounding: a trigger price that still followed from a typed profit would
    // shift with the amount.
    attached.fixPrices()
    const isCut = entry.cutToContracts()
    // Nobody buys at a leverage, or an amount, that they have not seen.
    const isUnseen = !wereTermsShown || isCut
    // Without a user or a stored preference, the confirm page is shown.
    const isAsked = isUnseen || (Core.Launcher.user.user?.perpetualConfirmPlace ?? true)
    if (isAsked) return PerpetualPanel.setPanelFunction(bodies.confirm)
    sendOrder(kind, () => {
      const { send, ...rest } = orderOf(entry)
      // The request is started first, and the event is logged without waiting for its outcome. If
      // send throws, nothing is logged.
      const sendLogged = () => {
        const request = send()
        fbLogEvent(`fb_${Platform.OS}_perpetualTrade_ok`)
        return request
      }
      return { ...rest, send: sendLogged }
    })
  }

  const handleSide = (isBuy: boolean) => {
    logEvent('perpetualTrade')
    if (draft) press(draft, isBuy)
  }
  // Until there is a draft, the side comes from the panel, and a press is merely logged.
  const isBuy = draft ? isLong(draft.entry.deal.side) : PerpetualPanel.isBuy
  return <OrderFooter kind="perpetual" isBuy={isBuy} onSide={handleSide} />
})
