import { observer } from 'mobx-react-lite'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useConfirm } from './useConfirm'

export const SpotOrderConfirm = observer(() => {
  const { pair, isLong, rows, handleSubmit } = useConfirm()
  return (
    <ConfirmPage kind="spot" pair={pair} isBuy={isLong} onConfirm={handleSubmit}>
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
