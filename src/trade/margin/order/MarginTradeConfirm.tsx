import { observer } from 'mobx-react-lite'
import { DetailRow } from '../../shared/DetailRow'
import { ConfirmPage } from '../../shared/sheet/ConfirmPage'
import { useConfirm } from './useConfirm'

export const MarginTradeConfirm = observer(() => {
  const { pair, isLong, marginTypeLeverText, rows, handleSubmit } = useConfirm()
  return (
    <ConfirmPage
      kind="margin"
      pair={pair}
      isBuy={isLong}
      terms={marginTypeLeverText}
      onConfirm={handleSubmit}
    >
      {rows.map((row) => (
        <DetailRow key={row.label} {...row} />
      ))}
    </ConfirmPage>
  )
})
