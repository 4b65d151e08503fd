import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { OrderSheet } from '../shared/sheet/OrderSheet'
import { Panel } from '../sheet/panels/Panel'
import { TradeSettingsSheet } from '../sheet/settings/TradeSettingsSheet'
import { SheetPerpetual } from '../sheet/stores/SheetPerpetual'
import { getPerp } from './getPerp'
import { PerpetualConfirmPanel } from './order/PerpetualConfirmPanel'
import { PerpetualTradeBody } from './order/PerpetualTradeBody'
import { RiskNotice } from './order/RiskNotice'
import { useOrderDraft } from './order/useOrderDraft'
import { useLiveData } from './useLiveData'

const heights = { form: 355, confirm: 400, settings: 224 }
const heightsWithLegs = { ...heights, form: 520 }

/** The order sheet for perpetual contracts. */
export const PerpetualTradeSheet = observer(() => {
  const draft = useOrderDraft()
  useLiveData('perpetual_trade')

  const hasKeyboard = useKeyboardHeight() > 0
  useEffect(() => {
    SheetPerpetual.setIsKeyBoardVisible(hasKeyboard)
    if (hasKeyboard) Panel.setShouldAutoFocus(false)
  }, [hasKeyboard])

  const { tradeTpslVisible, isKeyBoardVisible } = SheetPerpetual
  return (
    <>
      <OrderSheet
        kind="perpetual"
        heights={tradeTpslVisible && !isKeyBoardVisible ? heightsWithLegs : heights}
        isFormFixed={tradeTpslVisible && isKeyBoardVisible}
        contract={() => getPerp().code}
        form={<PerpetualTradeBody draft={draft} />}
        confirm={draft && <PerpetualConfirmPanel entry={draft.entry} />}
        settings={<TradeSettingsSheet />}
      />
      <RiskNotice />
    </>
  )
})
