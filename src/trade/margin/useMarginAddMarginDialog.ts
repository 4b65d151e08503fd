import { untracked } from 'mobx'
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSending } from '@/components/useSending'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import { typedDecimal } from '@/core/numbers/typedDecimal'
import { account } from '@/models/margin/account'
import type { Position } from '@/models/margin/trades'
import { navigator } from '@/navigation/route/navigator'
import { useTradeMode } from '../shared/TradeMode'
import { Modal } from '../sheet/panels/Panel'
import { addMargin } from './edit/addMargin'
import { dropEdit } from './edit/sendChange'
import { feeText, notionalOf, triggerText, usdtText } from './marginTexts'

const amountOf = (typed: string) => typedDecimal(typed.replace(/^\D+/, ''), 2, { secondPoint: 'drop' }) ?? ''

export function useAddMarginDialog(position: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.contract' })
  const { engine, Panel, SheetDrawer, SheetPosition } = useTradeMode()
  const isKnown = account.isAvailableKnown
  // biome-ignore lint/correctness/useExhaustiveDependencies: the balance may become known while the dialog is open.
  const maxAddMarginAvlue = useMemo(
    () => (isKnown ? untracked(() => position.marginRange.max) : undefined),
    [position, isKnown],
  )
  const [text, setText] = useState('')
  /** The last typed amount that was within range. The preview uses it. */
  const [added, setAdded] = useState('')
  const handleCloseClick = () => SheetPosition.setIsShowMarginAddMarginDialog(false)
  const { isSending, handlePress } = useSending(() => addMargin(position, added, engine, handleCloseClick))

  // Every poll restores the server's margin, but the preview must show what Confirm would send.
  const { margin, mgOR, lever } = position
  useEffect(() => {
    const wanted = decimalOf(added).plus(mgOR)
    if (!isSending && !wanted.eq(margin)) position.setMargin(wanted)
  }, [position, added, margin, mgOR, isSending])
  // An unconfirmed margin would otherwise count in the wallet's total.
  useEffect(() => () => dropEdit(position), [position])

  return {
    text,
    /** The field holds more than may be added, and the preview another amount than the field. */
    isExceeded: !decimalOf(amountOf(text)).eq(decimalOf(added)),
    isSending,
    hint: `${t('maxIncreatse')} ${figure(maxAddMarginAvlue, { digits: 2, round: 'ROUND', commas: false })} USDT`,
    rows: [
      { label: t('margin'), value: figure(margin) },
      { label: t('tradeProfitPrice'), value: triggerText(position.stopProfitPrice, { commas: false }) },
      { label: t('tradeStopLossPrice'), value: triggerText(position.stopLossPrice, { commas: false }) },
      { label: t('leverage'), value: figure(lever, { digits: 2, suffix: ' X' }) },
      { label: t('tradingFeeUSDT'), value: feeText(position.serviceCharge) },
      { label: t('total'), value: usdtText(notionalOf(margin, lever)) },
    ],
    handleCloseClick,
    handleConfirm: handlePress,
    handleAmountTotalChange(typed: string) {
      setText(typed)
      const amount = amountOf(typed)
      // The product's own limit holds in any case.
      if (maxAddMarginAvlue === undefined || decimalOf(amount).lte(maxAddMarginAvlue)) setAdded(amount)
    },
    handleInputFocus() {
      Panel.setKeypadIsVisible(true)
      Panel.setShouldAutoFocus(true)
    },
    handleDrawerOpen() {
      // The dialog would cover the drawer.
      handleCloseClick()
      Panel.setSwitchDrawerSource(Modal.FROM_ORDER_SHEET)
      SheetDrawer.switchDrawer(Modal.TYPE_MARGIN)
      navigator.toggleDrawer('TradeDrawer')
    },
  }
}
