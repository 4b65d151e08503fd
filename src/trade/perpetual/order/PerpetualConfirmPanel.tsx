import { observer } from 'mobx-react-lite'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import type { OrderEntry } from './OrderEntry'
import { useConfirm } from './useConfirm'

export const PerpetualConfirmPanel = observer(({ entry }: { entry: OrderEntry }) => {
  const { isLong, marginTypeLeverText, rows, prepareOrder } = useConfirm(entry)
  return (
    <ConfirmPage
      kind="perpetual"
      pair={entry.deal.aliasPair}
      isBuy={isLong}
      terms={marginTypeLeverText}
      prepareOrder={prepareOrder}
    >
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
