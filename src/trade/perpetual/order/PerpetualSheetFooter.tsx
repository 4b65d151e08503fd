import { observer } from 'mobx-react-lite'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SideButtons } from '../../shared/sheet/SideButtons'
import type { OrderEntry } from './OrderEntry'
import { useFooter } from './useFooter'

export const PerpetualSheetFooter = observer(({ entry }: { entry?: OrderEntry }) => {
  const { isBuy, isSending, handleSidePress } = useFooter(entry)
  return (
    <OrderFooter kind="perpetual" side={isBuy}>
      <SideButtons isBuy={isBuy} isSending={isSending} onPress={handleSidePress} />
    </OrderFooter>
  )
})
