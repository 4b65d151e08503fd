import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useLatest } from '@/components/useLatest'
import { currentLogin } from '@/core/net/currentLogin'
import type { Kind } from '@/core/trading/kinds'
import { DemoBadge } from '../../demo/DemoBadge'
import { SideTag } from '../SideTag'
import { type Order, sendOrder } from '../sendOrder'
import { Tag } from '../Tag'
import { useTradeKind } from '../tradeKinds'
import { FooterBar } from './FooterBar'
import { SheetBody } from './SheetBody'
import { SheetButton } from './SheetButton'
import { SheetHeader } from './SheetHeader'
import { useIsOpen } from './useIsOpen'

type Props = {
  kind: Kind
  pair?: string
  isBuy: boolean
  /** "Buy" or "Sell" by default. */
  sideText?: string
  /** Such as "Isolated 10X". Another device may change them. Confirm rests when they change. */
  terms?: string
  /** Of a bet: when its round closes. Confirm rests when that changes, too. */
  closingTime?: string
  /** Called at Confirm. Returns nothing when the order can't go out, and has then said why. */
  prepareOrder: () => Order | undefined | Promise<Order | undefined>
  /** The order's figures, as `DetailRow`s. */
  children: ReactNode
}

/** Shows an order for confirmation, and sends it. */
export const ConfirmPage = observer((props: Props) => {
  const { t } = useTranslation()
  const kind = useTradeKind(props.kind)
  const { product, bodies, sending } = kind
  // The form goes on following the market and the account. The page keeps showing what was sent.
  const [sent, setSent] = useState<Props>()
  const latest = useLatest(props)
  const isOpen = useIsOpen()
  const { pair = '', isBuy, sideText, terms, closingTime, children } = sent ?? props

  const handleClose = () => product.setPanelFunction(bodies.form)
  const handleConfirm = async () => {
    if (sending.isBusy) return
    const isSameUser = currentLogin()
    const status = await sendOrder(kind, async () => {
      const order = await props.prepareOrder()
      if (!order || !isOpen()) return undefined
      setSent(latest.current)
      return order
    })
    // The next user may be reading an order of their own.
    if (!isSameUser()) return
    // An order without an answer may have gone through: Confirm stays only after a refusal.
    if (status !== 'done' && status !== 'unknown') setSent(undefined)
    // The user may have gone on to the settings.
    else if (product.panelFunction === bodies.confirm) handleClose()
  }
  return (
    <>
      <SheetHeader title={pair} onClose={handleClose}>
        <SideTag isBuy={isBuy} text={sideText ?? t(isBuy ? 'product.trade.buy' : 'product.trade.sell')} />
        {terms !== undefined && <Tag text={terms} />}
        <DemoBadge />
      </SheetHeader>
      <SheetBody gap={0}>{children}</SheetBody>
      <FooterBar choice={`${terms} ${closingTime}`}>
        <SheetButton
          title={t('app.confirm')}
          isSending={sending.isBusy}
          isAwaiting={sending.isAwaiting}
          onPress={handleConfirm}
        />
      </FooterBar>
    </>
  )
})
