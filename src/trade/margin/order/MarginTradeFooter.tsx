import { observer } from 'mobx-react-lite'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SideButtons } from '../../shared/sheet/SideButtons'
import { useFooter } from './useFooter'

export const MarginTradeFooter = observer(() => {
  const { isBuy, isSending, handleSidePress, handlePositionClick } = useFooter()
  return (
    <OrderFooter kind="margin" onPositions={handlePositionClick} side={isBuy}>
      <SideButtons isBuy={isBuy} isSending={isSending} onPress={handleSidePress} />
    </OrderFooter>
  )
})
