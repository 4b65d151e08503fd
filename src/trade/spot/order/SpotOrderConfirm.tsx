import { observer } from 'mobx-react-lite'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useConfirm } from './useConfirm'

export const SpotOrderConfirm = observer(() => {
  const { pair, isLong, rows, prepareOrder } = useConfirm()
  return (
    <ConfirmPage kind="spot" pair={pair} isBuy={isLong} prepareOrder={prepareOrder}>
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
