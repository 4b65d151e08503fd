import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { DemoBadge } from '../../demo/DemoBadge'
import { SideTag } from '../SideTag'
import { Tag } from '../Tag'
import { type KindName, useTradeKind } from '../tradeKinds'
import { FooterBar } from './FooterBar'
import { SheetBody } from './SheetBody'
import { SheetButton } from './SheetButton'
import { SheetHeader } from './SheetHeader'

type Props = {
  kind: KindName
  pair?: string
  isBuy: boolean
  /** "Buy" or "Sell" by default. */
  sideText?: string
  /** Such as "Isolated 10X". */
  terms?: string
  /** Sends the order. The button ignores presses until the promise has settled. */
  onConfirm: () => Promise<unknown>
  /** The order's figures, as `DetailRow`s. */
  children: ReactNode
}

/** Shows an order for confirmation before it is sent. */
export const ConfirmPage = observer(
  ({ kind, pair = '', isBuy, sideText, terms, onConfirm, children }: Props) => {
    const { t } = useTranslation()
    const { product, bodies, sending } = useTradeKind(kind)
    const handleClose = () => product.setPanelFunction(bodies.form)
    const handleConfirm = () => {
      if (Store.login) return sending.run(onConfirm)
      handleClose()
      navigator.navigate('loginPage')
    }
    return (
      <>
        <SheetHeader title={pair} onClose={handleClose}>
          <SideTag isBuy={isBuy} text={sideText ?? t(isBuy ? 'product.trade.buy' : 'product.trade.sell')} />
          {terms !== undefined && <Tag text={terms} />}
          <DemoBadge />
        </SheetHeader>
        <SheetBody gap={0}>{children}</SheetBody>
        <FooterBar>
          <SheetButton title={t('app.confirm')} isSending={sending.isBusy} onPress={handleConfirm} />
        </FooterBar>
      </>
    )
  },
)
