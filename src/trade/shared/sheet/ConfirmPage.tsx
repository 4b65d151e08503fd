import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useIsMounted } from '@/components/useIsMounted'
import { currentLogin } from '@/core/net/currentLogin'
import { hasJumped } from '@/core/numbers/hasJumped'
import type { Figure } from '@/core/numbers/math'
import { tellAct } from '@/core/toasts/tellAct'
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

type Props = {
  kind: Kind
  pair?: string
  isBuy: boolean
  /** "Buy" or "Sell" by default. */
  sideText?: string
  /** Such as "Isolated 10X". */
  terms?: string
  /** Of a bet: when its round closes. Confirm rests when that changes. */
  closingTime?: string
  /** Called at Confirm. Returns nothing when the order can't go out, and has then said why. */
  prepareOrder: () => Order | undefined | Promise<Order | undefined>
  /** Of an order that may have to wait: its price and sizes at this moment. */
  readFigures?: () => Figure[]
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
  const isMounted = useIsMounted()
  const { pair = '', isBuy, sideText, terms, closingTime, children } = sent ?? props

  const handleClose = () => product.setPanelFunction(bodies.form)
  const handleConfirm = async () => {
    if (sending.isBusy) return
    setSent(props)
    const isSameUser = currentLogin()
    const figures = props.readFigures?.()
    const status = await sendOrder(kind, async () => {
      const order = await props.prepareOrder()
      // Whoever has closed the page has given up waiting.
      if (!order || !isMounted()) return undefined
      const latest = props.readFigures?.()
      if (!figures?.some((figure, index) => hasJumped(figure, latest?.[index]))) return order
      // The market or the balance has changed the order meanwhile. The page shows it anew.
      return void tellAct(kind.label, t('earn.detail.changed'))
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
      <FooterBar isFilledIn>
        <SheetButton
          title={t('app.confirm')}
          isSending={sending.isBusy}
          terms={`${terms} ${closingTime}`}
          onPress={handleConfirm}
        />
      </FooterBar>
    </>
  )
})
