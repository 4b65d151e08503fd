import { observer } from 'mobx-react-lite'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useConfirm } from './useConfirm'

export const MarginTradeConfirm = observer(() => {
  const { pair, isLong, marginTypeLeverText, rows, prepareOrder } = useConfirm()
  return (
    <ConfirmPage
      kind="margin"
      pair={pair}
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
