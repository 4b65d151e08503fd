/*
 * Lays out positions, alerts, buy and sell for the margin, spot and perpetual bars. Panel comes
 * from the trade mode and product from the caller, so both must belong to the same mode.
 */
import { useTranslation } from 'react-i18next'
import type { TicketKind } from '@/core/trading/kinds'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { useTradeKind } from '@/trade/shared/tradeKinds'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { ActionBar } from './ActionBar'
import { AlertsAction } from './AlertsAction'
import { PositionsAction } from './PositionsAction'
import { SideAction } from './SideAction'

type Props = {
  kind: TicketKind
  product: TicketPanel
  /** Sets the side in the product's order ticket. */
  onSide?: (isBuy: boolean) => void
}

/** The bar of a product that is bought and sold. */
export function TicketActions({ kind, product, onSide }: Props) {
  const { t } = useTranslation()
  const { Panel } = useTradeMode()
  // A kind without an alertTab gets no alerts button.
  const { type, alertTab } = useTradeKind(kind)
  // Returns the press handler for one side. It selects the trade page explicitly, since the
  // product may still be on its settings, and calls onSide last, when the panel's own direction is
  // set.
  const open = (isBuy: boolean) => () => {
    Panel.showForm(type)
    product.setPanelFunction(TicketPanel.PANEL_TRADE)
    product.setDirect(isBuy)
    onSide?.(isBuy)
  }
  return (
    <ActionBar>
      <PositionsAction kind={kind} />
      {alertTab && <AlertsAction tab={alertTab} />}
      <SideAction label={t('tradeSheet.btn.buy')} onPress={open(true)} />
      <SideAction label={t('tradeSheet.btn.sell')} onPress={open(false)} />
    </ActionBar>
  )
}
