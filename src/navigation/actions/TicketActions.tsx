import { useTranslation } from 'react-i18next'
import type { TicketKind } from '@/core/trading/kinds'
import type { Modal } from '@/trade/sheet/panels/Panel'
import type { Position } from '@/trade/sheet/panels/PositionPanel'
import { TicketPanel } from '@/trade/sheet/panels/TicketPanel'
import { ActionBar } from './ActionBar'
import { AlertsAction } from './AlertsAction'
import { PositionsAction } from './PositionsAction'
import { SideAction } from './SideAction'

type Props = {
  panel: Modal
  positions: Position
  product: TicketPanel
  type: number
  alertTab?: TicketKind
  /** Sets the side in the product's order ticket. */
  onSide?: (isBuy: boolean) => void
}

/** The bar of a product that is bought and sold. */
export function TicketActions({ panel, positions, product, type, alertTab, onSide }: Props) {
  const { t } = useTranslation()
  const open = (isBuy: boolean) => () => {
    panel.showForm(type)
    product.setPanelFunction(TicketPanel.PANEL_TRADE)
    product.setDirect(isBuy)
    onSide?.(isBuy)
  }
  return (
    <ActionBar>
      <PositionsAction panel={panel} positions={positions} type={type} />
      {alertTab && <AlertsAction tab={alertTab} />}
      <SideAction label={t('tradeSheet.btn.buy')} onPress={open(true)} />
      <SideAction label={t('tradeSheet.btn.sell')} onPress={open(false)} />
    </ActionBar>
  )
}
