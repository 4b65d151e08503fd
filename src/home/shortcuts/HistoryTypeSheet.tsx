/*
 * Lets the user pick a kind of trade and opens its history for the given coin. The sheet's
 * visibility belongs to the parent: a choice navigates and then asks it to close through onClose.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Options } from '@/components/lists/Options'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import type { TicketKind } from '@/core/trading/kinds'
import { navigator } from '@/navigation/route/navigator'

type Props = { visible: boolean; onClose: () => void; coin: string }

/**
 * The check against TicketKind makes a new kind without a route fail to compile.
 */
const routes = {
  margin: 'marginHistoryNew',
  spot: 'spotHistoryNew',
  perpetual: 'perpetualHistoryNew',
} as const satisfies Record<TicketKind, string>

const rowHeight = 50

/**
 * Spot has no switch, so the list is never empty.
 */
const offeredKinds = (): TicketKind[] => [
  ...(RemoteConfig.marginEnable ? (['margin'] as const) : []),
  'spot',
  ...(RemoteConfig.perpetualEnable ? (['perpetual'] as const) : []),
]

/** The choice between the trade histories. */
export function HistoryTypeSheet({ visible, onClose, coin }: Props) {
  const { t } = useTranslation()
  // Read once on mounting, so rows and height hold still while the sheet is in use. With three
  // kinds the height is 50 * (1 + 3) = 200, one row being for the title.
  const [kinds] = useState(offeredKinds)
  const list = kinds.map((kind) => ({ key: kind, value: kind, text: t(`home.historySheet.${kind}`) }))

  const handleChoice = (kind: TicketKind) => {
    navigator.navigate(routes[kind], { coin })
    onClose()
  }
  return (
    <BottomSheet
      title={t('home.historySheet.title')}
      isVisible={visible}
      close={onClose}
      style={{ height: rowHeight * (1 + list.length) }}
    >
      <Options data={{ list, showSelected: false, updateValue: handleChoice }} />
    </BottomSheet>
  )
}
